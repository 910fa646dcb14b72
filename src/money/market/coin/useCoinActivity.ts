import { groupTransactionsByMonth } from '@/core/format/transactionHistory';
import { usePagedList } from '@/lib/usePagedList';
import { fetchHistoryPage } from '@/money/banking/historyThunks';
import type { PayTransaction } from '@/money/banking/PayTransaction';

/** A month's title, or one of its movements. */
export type CoinActivityRow = string | PayTransaction;

const ALL_PAYMENTS = { paymentType: 2 } as const;

async function fetchPage(page: number) {
  const { histories = [], pagination } = await fetchHistoryPage(page, ALL_PAYMENTS);
  return { items: histories, hasMore: page < (pagination?.lastPage ?? 1) };
}

// Pay-ins and payouts come in one list, and their ids may meet.
const movementKey = ({ id, txType, txAt }: PayTransaction) => `${id}-${txType}-${txAt}`;

const idOf = (row: CoinActivityRow) => (typeof row === 'string' ? row : movementKey(row));

/** The member's movements in one coin, by month. The server cannot filter by coin, so the pages are sifted here. */
export function useCoinActivity(symbol = '') {
  const history = usePagedList(['pay-history'], fetchPage, movementKey);
  const movements = history.items.filter(
    ({ tokenSymbol = '' }) => tokenSymbol.toLowerCase() === symbol.toLowerCase(),
  );
  const items = groupTransactionsByMonth(movements).flatMap<CoinActivityRow>(({ title, data }) => [
    title,
    ...data,
  ]);

  return { movements, source: { ...history, items, idOf } };
}
