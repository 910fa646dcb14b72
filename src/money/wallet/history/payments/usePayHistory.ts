import { groupTransactionsByMonth } from '@/core/format/groupTransactionsByMonth';
import { useOnReturn } from '@/lib/useOnReturn';
import { usePagedList } from '@/lib/usePagedList';
import { fetchHistoryPage, type TransactionHistoryFilter } from '@/money/banking/historyThunks';
import type { PayTransaction } from '@/money/banking/PayTransaction';
import { useIsWatched } from '@/navigation/useIsWatched';

/** A month, as "2026-03", or one of its movements. */
export type PayHistoryRow = string | PayTransaction;

async function fetchPage(page: number, filter: TransactionHistoryFilter) {
  const { histories = [], pagination } = await fetchHistoryPage(page, filter);
  return { items: histories, hasMore: page < (pagination?.lastPage ?? 1) };
}

// Pay-ins and payouts come in one list, and their ids may meet.
const movementKey = ({ id, txType, txAt }: PayTransaction) => `${id}-${txType}-${txAt}`;

const idOf = (row: PayHistoryRow) => (typeof row === 'string' ? row : movementKey(row));

/** The member's movements by month. `keeps` sifts the loaded pages for what the server cannot filter by. */
export function usePayHistory(
  filter: TransactionHistoryFilter,
  keeps: (movement: PayTransaction) => boolean,
) {
  const history = usePagedList(
    ['pay-history', JSON.stringify(filter)],
    (page) => fetchPage(page, filter),
    movementKey,
  );
  useOnReturn(useIsWatched(), history.catchUp);
  const movements = history.items.filter(keeps);
  const items = groupTransactionsByMonth(movements, 'YYYY-MM').flatMap<PayHistoryRow>(({ title, data }) => [
    title,
    ...data,
  ]);

  return { movements, source: { ...history, items, idOf } };
}
