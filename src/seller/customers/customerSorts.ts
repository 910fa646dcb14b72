/*
 * Ties each sort's id to its label and to the query that the server gets, and builds the full
 * query from an id.
 */
import type { StringsOf } from '@/i18n/definePack';
import type { Query } from '@/lib/queryText';

import type { customersStrings } from './customersStrings';

interface CustomerSort {
  id: string;
  label: keyof StringsOf<typeof customersStrings>;
  query: Query;
}

/** The two sorts by orders send the opposite of what their keys say. */
export const CUSTOMER_SORTS: CustomerSort[] = [
  { id: '1', label: 'mostRecent', query: { customerSort: 'latestToOldest' } },
  { id: '2', label: 'oldestFirst', query: { customerSort: 'oldestToLatest' } },
  { id: '3', label: 'spentDes', query: { spent: 'decreasing' } },
  { id: '4', label: 'spentIncrease', query: { spent: 'increasing' } },
  { id: '5', label: 'orderDes', query: { orders: 'increasing' } },
  { id: '6', label: 'orderIncrease', query: { orders: 'decreasing' } },
];

/**
 * '3' gives page 1, limit 1000 and spent 'decreasing'. No id, or an unknown one, finds nothing,
 * and spreading undefined adds no sort.
 */
export const customersQuery = (sortId?: string): Query => ({
  page: 1,
  limit: 1000,
  ...CUSTOMER_SORTS.find(({ id }) => id === sortId)?.query,
});
