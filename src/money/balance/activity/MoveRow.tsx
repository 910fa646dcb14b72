/*
 * Draws one wallet move: an icon on a disc, a title with the signed amount beside it, and a
 * subtitle below. The caller chooses the icon, the texts and the palette. The move's direction
 * then picks the disc's colours from that palette and decides whether the amount is green or
 * plain.
 */
import type { WalletActivityRow } from '@/money/balance/client/WalletActivityRow';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { CutText } from '@/ui/text/CutText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { signedAmount } from './moveLabels';

/**
 * Keyed by the direction type itself, so a palette that lacks a direction doesn't compile and the
 * lookup in the row finds an entry for each.
 */
export type DiscColors = Record<WalletActivityRow['direction'], { fill: string; ink: string }>;

interface Props {
  move: WalletActivityRow;
  icon: IconName;
  title: string;
  subtitle: string;
  colors: DiscColors;
}

export function MoveRow({ move, icon, title, subtitle, colors }: Props) {
  const { fill, ink } = colors[move.direction];
  return (
    <View style={styles.row}>
      <View style={[styles.disc, { backgroundColor: fill }]}>
        <Icon name={icon} size={16} color={ink} />
      </View>
      <View style={styles.texts}>
        <View style={styles.headline}>
          <Typography variant="strong" numberOfLines={2} style={styles.texts}>
            {title}
          </Typography>
          <Typography
            variant="mono"
            color={move.direction === 'in' ? 'success' : 'ink'}
            style={styles.amount}
          >
            {signedAmount(move)}
          </Typography>
        </View>
        <CutText variant="caption" lines={1}>
          {subtitle}
        </CutText>
      </View>
    </View>
  );
}

/**
 * `texts` takes the width that its neighbour leaves, both beside the disc and beside the amount,
 * so a long title wraps instead of pushing the amount out. The amount is laid out left to right in
 * every language, which keeps its sign and digits in order. The disc's radius is half its side,
 * which makes it round.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 11 },
  disc: {
    width: 36,
    height: 36,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: P.edge,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1 },
  headline: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  amount: { fontSize: 12, writingDirection: 'ltr' },
});
