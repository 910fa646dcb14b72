import { Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { sb } from './sb';

const TONES = {
  yellow: { fill: P.yellow, ink: P.onYellow },
  red: { fill: P.red, ink: P.onRed },
  ink: { fill: P.inkBg, ink: P.onInkBg },
  plain: { fill: P.surface, ink: P.ink },
  green: { fill: P.successSoft, ink: P.success },
  /** On a card, which `plain` would vanish into. */
  soft: { fill: P.surfaceAlt, ink: P.ink },
  /** What is done with, or on sale. */
  done: { fill: P.inkBg, ink: P.yellow },
};

export type SellerPillTone = keyof typeof TONES;

export function SellerPill({ label, tone = 'yellow' }: { label: string; tone?: SellerPillTone }) {
  const { fill, ink } = TONES[tone];
  return (
    <View style={[sb.pill, { backgroundColor: fill }]}>
      <Text numberOfLines={1} style={[sb.pillText, { color: ink }]}>
        {label}
      </Text>
    </View>
  );
}
