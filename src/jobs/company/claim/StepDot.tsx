/*
 * Draws a dot with a label below it, as one part of a row of steps. It keeps no state: the caller
 * decides what is done and active, and with neither the dot stays a grey ring.
 */
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  /**
   * Wins over `active` when both are set, because its style comes later in the list.
   */
  done: boolean;
  active: boolean;
  label: string;
}

/** One step of a claim: done, under way or still to come. */
export function StepDot({ done, active, label }: Props) {
  return (
    <View style={styles.step}>
      <View style={[styles.dot, active && styles.active, done && styles.done]}>
        {done && <Icon name="check" size={13} color={P.surface} />}
      </View>
      <Typography variant="caption" center color={done || active ? 'ink' : 'mute'} style={styles.label}>
        {label}
      </Typography>
    </View>
  );
}

/**
 * `flex: 1` gives the steps in a row equal widths whatever their labels. The radius is half of 24,
 * which makes the dot round.
 */
const styles = StyleSheet.create({
  step: { flex: 1, alignItems: 'center', gap: 4 },
  dot: {
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: P.line,
    alignItems: 'center',
    justifyContent: 'center',
  },
  active: { borderColor: P.info },
  done: { borderColor: P.success, backgroundColor: P.success },
  label: { lineHeight: 16 },
});
