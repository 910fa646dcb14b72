/*
 * Adds up the current month's moves into one total for each direction and shows the two side by
 * side. The moves are first narrowed to the month and the direction, and then only amounts in
 * rAVUD are added.
 */
import { sumBy } from 'es-toolkit';

import { usd } from '@/core/format/money/fiat';
import { usePack } from '@/i18n/usePack';
import { useToday } from '@/lib/useToday';
import type { WalletActivityRow } from '@/money/balance/client/WalletActivityRow';
import { Figure } from '@/money/balance/Figure';
import { selectMoves, spanOf, wholeSince } from '@/money/balance/statement/period';
import { Card } from '@/ui/Card';
import { StyleSheet } from '@/ui/primitives';

import { moveStrings } from './moveStrings';

/** The rAVUD that came in and went out this month. */
export function MonthFigures({ moves }: { moves: readonly WalletActivityRow[] }) {
  const s = usePack(moveStrings);
  const month = spanOf(new Date(useToday()), 'month');
  // When the moves are complete only from a point after the month began, earlier ones may be
  // lacking. The total is then a lower bound and is marked so: with moves whole since the 10th,
  // both figures get the sign.
  const atLeast = wholeSince(moves) > month.startMs ? '≥ ' : '';
  // Another token counts as 0, and a month without moves sums to 0, so there is a figure in either
  // case.
  const total = (direction: 'in' | 'out') =>
    atLeast +
    usd(sumBy(selectMoves(moves, month, direction), ({ token, amount }) => (token === 'rAVUD' ? amount : 0)));

  return (
    <Card style={styles.card}>
      <Figure label={s.bkMonthIn} value={total('in')} color="success" />
      <Figure label={s.bkMonthOut} value={total('out')} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12 },
});
