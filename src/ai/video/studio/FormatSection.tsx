/*
 * Draws the chips for the shape and the length of the video and hands each tap upward as a partial
 * change of the work. It keeps no state: the chip shown as on is the one whose value equals the
 * one in the work. The props type declared here also serves the music and voice sections.
 */
import { Chip } from '@/ai/kit/Chip';
import { ui } from '@/ai/kit/ui';
import { aiVideoStrings } from '@/ai/video/aiVideoStrings';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { Text, View } from '@/ui/primitives';

import { ASPECTS, LENGTHS, type StudioWork } from './StudioWork';

export interface SectionProps {
  work: StudioWork;
  /**
   * Takes just the fields that differ. `useStudio` merges them over the latest work, so a field
   * left out keeps its value.
   */
  change: (part: Partial<StudioWork>) => void;
}

/** An edited clip keeps its own shape and length, and a montage has one length. */
export function FormatSection({ work: { mode, aspect, durationSec }, change }: SectionProps) {
  const strings = usePack(aiVideoStrings);
  // Stays below the hook, since React needs the same hooks in each render and the mode can change
  // between two of them.
  if (mode === 'edit') return null;
  return (
    <>
      <View style={ui.section}>
        <Text role="heading" style={ui.h2}>
          {strings.aivFormat}
        </Text>
        <View style={ui.row}>
          {ASPECTS.map((option) => (
            <Chip
              key={option}
              label={option}
              on={option === aspect}
              onPress={() => change({ aspect: option })}
            />
          ))}
        </View>
      </View>
      {mode !== 'montage' && (
        <View style={ui.section}>
          <Text role="heading" style={ui.h2}>
            {strings.aivLength}
          </Text>
          <View style={ui.row}>
            {LENGTHS.map((seconds) => (
              <Chip
                key={seconds}
                label={fill(strings.aivSeconds, { seconds })}
                on={seconds === durationSec}
                onPress={() => change({ durationSec: seconds })}
              />
            ))}
          </View>
        </View>
      )}
    </>
  );
}
