import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { cs } from './kit/cs';

const TONES = {
  waiting: { fill: P.yellow, ink: P.onYellow },
  paid: { fill: '#0A7A33', ink: P.white },
  closed: { fill: P.surfaceAlt, ink: P.ink },
  lapsed: { fill: P.surfaceAlt, ink: P.redText },
  held: { fill: P.surface, ink: P.ink },
};

export type PillTone = keyof typeof TONES;

export function StatusPill({ label, tone = 'waiting' }: { label: string; tone?: PillTone }) {
  const { fill, ink } = TONES[tone];
  return (
    <View style={[cs.pill, styles.pill, { backgroundColor: fill }]}>
      <Text style={[cs.pillText, { color: ink }]}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { paddingHorizontal: 8, paddingVertical: 2 },
});
