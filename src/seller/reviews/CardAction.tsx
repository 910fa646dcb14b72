/*
 * Draws a small text button for the foot of a review card, in red where accent is set.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  label: string;
  onPress: () => void;
  accent?: boolean;
}

export function CardAction({ label, onPress, accent }: Props) {
  return (
    <Touchable hitSlop={6} onPress={() => onPress()} style={styles.target}>
      <Text style={[styles.label, accent && styles.accent]}>{label}</Text>
    </Touchable>
  );
}

/**
 * The least height of 36 and the hitSlop of 6 above and below give a touch height of 48.
 */
const styles = StyleSheet.create({
  target: { minHeight: 36, justifyContent: 'center' },
  label: {
    fontFamily: fonts.Mono,
    fontSize: 11,
    letterSpacing: 1.2,
    color: P.mute,
    textTransform: 'uppercase',
  },
  accent: { color: P.redText },
});
