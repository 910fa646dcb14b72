/*
 * Draws one setup step as a mark and a label, both chosen by the step's state.
 */
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import type { ColorRole } from '@/ui/theme/themes';

import type { StepState } from './setupSteps';

/**
 * A state without a glyph gets the spinner, which is how `running` is shown. Being a full Record,
 * it makes the compiler demand a look for each new state.
 */
const LOOKS: Record<StepState, { glyph?: string; glyphColor?: ColorRole; labelColor: ColorRole }> = {
  pending: { glyph: '○', glyphColor: 'mute', labelColor: 'mute' },
  running: { labelColor: 'ink' },
  done: { glyph: '✓', glyphColor: 'success', labelColor: 'ink' },
  error: { glyph: '!', glyphColor: 'redText', labelColor: 'redText' },
  skipped: { glyph: '✓', glyphColor: 'mute', labelColor: 'mute' },
};

export function StepRow({ label, state }: { label: string; state: StepState }) {
  const { glyph, glyphColor, labelColor } = LOOKS[state];

  // `accessible` makes the row a single element for screen readers.
  return (
    <View accessible style={styles.row}>
      <View style={styles.mark}>
        {glyph ? (
          <Typography variant="heading" color={glyphColor}>
            {glyph}
          </Typography>
        ) : (
          <ActivityIndicator accessibilityLabel={label} size="small" />
        )}
      </View>
      <Typography color={labelColor} style={styles.label}>
        {label}
      </Typography>
    </View>
  );
}

/**
 * The fixed mark width keeps labels aligned when a glyph gives way to the spinner.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  mark: { width: 24, alignItems: 'center' },
  label: { flex: 1 },
});
