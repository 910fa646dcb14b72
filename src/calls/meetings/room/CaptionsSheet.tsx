/*
 * Lets the member choose the language of the captions, or none, and whether they are read aloud.
 * The sheet keeps no state of its own: it draws what the captions store holds and passes each
 * choice back to captions. The rows for the voice appear only once a language is chosen, and the
 * test of the voice only when one is there.
 */
import { CAPTION_LANGS, type CaptionLang, readCaptionLang } from '@/calls/meetings/captions/captions';
import { isSpeakingOn } from '@/calls/meetings/captions/createCaptions';
import { meetingStrings } from '@/calls/meetings/meetingStrings';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import { Sheet } from '@/ui/overlays/Sheet';
import { BrandRow } from '@/ui/rows/BrandRow';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';

import type { Meet } from './Meet';

interface Props extends Pick<Meet, 'captions'> {
  sheet: { visible: boolean; onClose: () => void; onHidden: () => void };
}

export function CaptionsSheet({ captions, sheet }: Props) {
  const strings = usePack(meetingStrings);
  const state = useStore(captions.state);
  // The language of the app, or English where captions do not offer it. It only puts a tick beside
  // that row while captions are off; nothing is chosen until the member presses.
  const suggested = readCaptionLang(useLanguage()) ?? 'en';
  const { lang, isBusy, isVoiceMissing, wantsVoice } = state;

  // Null turns the captions off. The sheet closes without waiting for the choice to take effect;
  // if it is opened again meanwhile, isBusy keeps the language rows disabled.
  function choose(next: CaptionLang | null) {
    sheet.onClose();
    captions.choose(next);
  }

  return (
    <Sheet {...sheet} title={strings.meetCaptionsTitle}>
      <Typography variant="caption" color="mute">
        {strings.meetCaptionsHint}
      </Typography>
      <ListRow
        title={strings.meetCaptionsOff}
        selected={lang === null}
        disabled={isBusy}
        onPress={() => choose(null)}
      />
      {CAPTION_LANGS.map(({ code, label }) => (
        <ListRow
          key={code}
          title={lang === null && code === suggested ? `${label}  ·  ✓` : label}
          selected={code === lang}
          disabled={isBusy}
          onPress={() => choose(code)}
        />
      ))}
      {lang && (
        <BrandRow
          icon="volume-2"
          label={strings.meetCaptionsVoice}
          sub={isVoiceMissing ? strings.meetCaptionsVoiceMissing : strings.meetCaptionsVoiceHint}
          toggle={{
            value: isSpeakingOn(state),
            disabled: isVoiceMissing,
            // Turns round the member's wish, while the switch itself shows isSpeakingOn, which is
            // worked out from the whole state.
            onValueChange: () => captions.setVoice(!wantsVoice),
          }}
        />
      )}
      {lang && !isVoiceMissing && (
        <BrandRow
          icon="play"
          label={strings.meetCaptionsVoiceTest}
          sub={strings.meetCaptionsVoiceTip}
          onPress={captions.testVoice}
        />
      )}
      <Typography variant="caption" color="mute">
        {strings.meetCaptionsPrivacy}
      </Typography>
    </Sheet>
  );
}
