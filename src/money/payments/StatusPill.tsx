/*
 * Draws a short status word in a coloured pill, with the tone picking the fill and the text colour
 * together from one table.
 */
import { cs } from '@/ui/checkout/cs';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const TONES = {
  waiting: { fill: P.yellow, ink: P.onYellow },
  paid: { fill: '#0A7A33', ink: P.white },
  closed: { fill: P.surfaceAlt, ink: P.ink },
  lapsed: { fill: P.surfaceAlt, ink: P.redText },
  held: { fill: P.surface, ink: P.ink },
};

export type PillTone = keyof typeof TONES;

interface Props {
  label: string;
  /**
   * Undefined counts as `waiting`, so a caller can pass on the result of a lookup that found
   * nothing.
   */
  tone?: PillTone;
  large?: boolean;
}

export function StatusPill({ label, tone = 'waiting', large = false }: Props) {
  const { fill, ink } = TONES[tone];
  return (
    <View style={[cs.pill, !large && styles.small, { backgroundColor: fill }]}>
      <Text style={[cs.pillText, { color: ink }]}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  small: { paddingHorizontal: 8, paddingVertical: 2 },
});
