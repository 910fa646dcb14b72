/*
 * Lets the member switch on a narration and then enter its text, language and voice. Each input
 * writes one field into the work through `change` and shows the value that comes back. The inputs
 * appear only while the switch is on.
 */
import { Chip } from '@/ai/kit/Chip';
import { ui } from '@/ai/kit/ui';
import { aiVideoStrings } from '@/ai/video/aiVideoStrings';
import { AI_VOICE_LANGS, VOICE_LANG_NAMES } from '@/ai/video/voiceLangOf';
import { usePack } from '@/i18n/usePack';
import { BrandTextArea } from '@/ui/inputs/BrandTextArea';
import { View } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';

import type { SectionProps } from './FormatSection';
import { MAX_NARRATION } from './StudioWork';

/**
 * Switching off changes `hasVoice` alone, so text, language and voice are still there when it is
 * switched on again. `buildOrder` leaves the voice fields out while the switch is off or the text
 * is blank.
 */
export function VoiceSection({ work, change }: SectionProps) {
  const strings = usePack(aiVideoStrings);
  const { hasVoice, voiceText, voiceLang, voiceGender } = work;
  // Keyed by the values of `voiceGender`, so that the chips below can look up their label with the
  // same value that they write.
  const voices = { female: strings.aivVoiceFemale, male: strings.aivVoiceMale };
  return (
    <View style={ui.section}>
      <BrandRow
        icon="mic"
        label={strings.aivVoice}
        sub={strings.aivVoiceHint}
        toggle={{ value: hasVoice, onValueChange: (on) => change({ hasVoice: on }) }}
      />
      {hasVoice && (
        <>
          <BrandTextArea
            accessibilityLabel={strings.aivVoiceText}
            placeholder={strings.aivVoiceText}
            maxLength={MAX_NARRATION}
            value={voiceText}
            onChangeText={(text) => change({ voiceText: text })}
          />
          <View style={ui.row}>
            {AI_VOICE_LANGS.map((lang) => (
              <Chip
                key={lang}
                label={VOICE_LANG_NAMES[lang]}
                on={lang === voiceLang}
                onPress={() => change({ voiceLang: lang })}
              />
            ))}
          </View>
          <View style={ui.row}>
            {(['female', 'male'] as const).map((gender) => (
              <Chip
                key={gender}
                label={voices[gender]}
                on={gender === voiceGender}
                onPress={() => change({ voiceGender: gender })}
              />
            ))}
          </View>
        </>
      )}
    </View>
  );
}
