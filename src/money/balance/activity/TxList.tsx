/*
 * Renders a wallet's movements as a scrolling list with one list item for each day, not for each
 * movement. The rows pass through groupByDay, and Day then turns a group into a heading and a card
 * whose rows get their icon, title and subtitle from describeMove. The header scrolls with the
 * list, and an empty input gives no groups, so the empty state takes their place.
 */
import type { ReactElement } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { useToday } from '@/lib/useToday';
import type { WalletActivityRow } from '@/money/balance/client/WalletActivityRow';
import { RowsCard } from '@/money/balance/RowsCard';
import { captionFor, wholeSince } from '@/money/balance/statement/period';
import { statementStrings } from '@/money/balance/statement/statementStrings';
import { FlashList, type FlashListProps } from '@/platform/FlashList';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { describeMove } from './describeMove';
import { groupByDay, type DayOfMoves } from './groupByDay';
import { MoveRow, type DiscColors } from './MoveRow';
import { moveStrings } from './moveStrings';

/**
 * Kept outside the components so that rows receive the same object on every render.
 */
const DISC_COLORS: DiscColors = {
  in: { fill: P.yellow, ink: P.onYellow },
  out: { fill: P.surface, ink: P.ink },
};

interface Props extends Pick<FlashListProps<DayOfMoves>, 'refreshControl'> {
  list: readonly WalletActivityRow[];
  header: ReactElement;
}

export function TxList({ list, header, refreshControl }: Props) {
  const s = usePack(moveStrings);
  const insets = useSafeAreaInsets();
  // One value of today serves the whole list, so the Today and Yesterday headings cannot disagree
  // within a render.
  const today = useToday();
  // Needed only for the footer, which appears when wholeSince gives a positive time. Its caption
  // starts from 0, the same start that shareStatement uses.
  const statement = usePack(statementStrings);

  return (
    <FlashList
      data={groupByDay(list, s, today)}
      keyExtractor={({ day }) => day}
      renderItem={({ item }) => <Day {...item} />}
      ListHeaderComponent={header}
      ListEmptyComponent={<EmptyState icon="list" title={s.bkNoTx} />}
      ListFooterComponent={
        wholeSince(list) > 0 ? (
          <Typography variant="caption" center style={styles.end}>
            {captionFor({ startMs: 0, caption: statement.allTime }, list, statement)}
          </Typography>
        ) : null
      }
      refreshControl={refreshControl}
      contentContainerStyle={{ padding: 16, paddingBottom: insets.bottom + 40 }}
    />
  );
}

/**
 * The rows are keyed by move.id, so an id must not occur twice within a day.
 */
function Day({ label, moves }: DayOfMoves) {
  const s = usePack(moveStrings);
  return (
    <View style={styles.day}>
      <Typography role="heading" variant="eyebrow">
        {label}
      </Typography>
      <RowsCard>
        {moves.map((move) => (
          <MoveRow key={move.id} move={move} colors={DISC_COLORS} {...describeMove(move, s)} />
        ))}
      </RowsCard>
    </View>
  );
}

const styles = StyleSheet.create({
  day: { gap: 8, paddingTop: 20 },
  end: { paddingTop: 20 },
});
