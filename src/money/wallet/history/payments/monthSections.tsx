/*
 * Gives a list its month titles and payment cards from one flat array, in which a string is a
 * month and an object is a movement. For a month, two movements, another month and its movement,
 * the pinned indexes are 0 and 3.
 */
import { upperFirst } from 'es-toolkit';
import type { ReactElement } from 'react';

import { useLocale } from '@/i18n/appLanguage';
import { localDate } from '@/i18n/localDate';
import type { PayTransaction } from '@/money/banking/PayTransaction';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { PayHistoryRow } from './usePayHistory';

function MonthTitle({ month }: { month: string }) {
  return (
    <Typography variant="caption" style={styles.month}>
      {upperFirst(localDate(month, useLocale()).format('MMMM YYYY'))}
    </Typography>
  );
}

/** The props of a list whose month titles stay pinned above their movements. */
export const monthSections = (
  rows: readonly PayHistoryRow[],
  renderMovement: (movement: PayTransaction) => ReactElement,
) => ({
  stickyHeaderIndices: rows.flatMap((row, index) => (typeof row === 'string' ? index : [])),
  getItemType: (row: PayHistoryRow) => typeof row,
  renderItem: ({ item }: { item: PayHistoryRow }) =>
    typeof item === 'string' ? <MonthTitle month={item} /> : renderMovement(item),
});

/**
 * A pinned title has cards scrolling beneath it, so it needs a background of its own.
 */
const styles = StyleSheet.create({
  month: { paddingHorizontal: 16, paddingVertical: 10, backgroundColor: P.bg },
});
