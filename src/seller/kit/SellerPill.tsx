/*
 * Draws a short one-line label in a rounded pill, with its fill and text colour looked up together
 * by tone.
 */
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { sb } from './sb';

/**
 * Each fill is paired with an ink to go on it. `SellerPillTone` is taken from these keys, so a
 * tone added here can be passed at once.
 */
const TONES = {
  yellow: { fill: P.yellow, ink: P.onYellow },
  red: { fill: P.red, ink: P.onRed },
  ink: { fill: P.inkBg, ink: P.onInkBg },
  plain: { fill: P.surface, ink: P.ink },
  green: { fill: P.successSoft, ink: P.success },
  /** On a card, which `plain` would vanish into. */
  soft: { fill: P.surfaceAlt, ink: P.ink },
  muted: { fill: P.surfaceAlt, ink: P.mute },
  /** What is done with, or on sale. */
  done: { fill: P.inkBg, ink: P.yellow },
  /** Still to come. */
  open: { fill: 'transparent', ink: P.ink },
};

export type SellerPillTone = keyof typeof TONES;

/**
 * `open` has a transparent fill, so it alone gets a hairline frame.
 */
export function SellerPill({ label, tone = 'yellow' }: { label: string; tone?: SellerPillTone }) {
  const { fill, ink } = TONES[tone];
  return (
    <View style={[sb.pill, tone === 'open' && styles.framed, { backgroundColor: fill }]}>
      <Text numberOfLines={1} style={[sb.pillText, { color: ink }]}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  framed: { borderWidth: StyleSheet.hairlineWidth, borderColor: P.ink },
});
