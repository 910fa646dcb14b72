/*
 * Draws a tier as a pill with a glyph and the tier's name in the member's language, smaller when
 * `compact`. The name decides whether there is a badge at all, while the glyph comes from the tier
 * number alone.
 */
import { usePack } from '@/i18n/usePack';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { P } from '@/ui/theme/P';

import { rankTierName } from './rankNames';
import { rankStrings } from './rankStrings';

/** One for each band of two tiers. */
const GLYPHS = ['○', '◇', '◆', '♦'];

export function RankBadge({ tier, compact = false }: { tier: number; compact?: boolean }) {
  const name = rankTierName(usePack(rankStrings), tier);
  // A tier that the ladder lacks has an empty name and gets no badge. For the others the glyph is
  // picked by halving: tier 5 gives floor(2.5) = 2, which is `◆`.
  if (!name) return null;
  return (
    <View accessible style={[styles.badge, compact && styles.compact]}>
      <Text aria-hidden style={[styles.glyph, { fontSize: compact ? 12 : 18 }]}>
        {GLYPHS[Math.floor(tier / 2)]}
      </Text>
      <AntonText size={compact ? 12 : 18} style={styles.name}>
        {name}
      </AntonText>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderRadius: 999,
    backgroundColor: P.inkBg,
  },
  compact: { gap: 5, paddingHorizontal: 10, paddingVertical: 2 },
  glyph: { color: P.yellow },
  name: { color: P.onInkBg, letterSpacing: 0.5, textTransform: 'uppercase' },
});
