import dayjs from 'dayjs';

import { incomeOf, salesIn } from './sales.ts';
import type { StoredOrder } from './StoredOrder.ts';

/** A quarter is plenty for a chart. */
const MAX_DAYS = 92;

const daysBetween = (from: string, to: string) =>
  Array.from({ length: Math.min(MAX_DAYS, dayjs(to).diff(from, 'day') + 1) }, (_, day) =>
    dayjs(from).add(day, 'day').format('YYYY-MM-DD'),
  );

const averageOf = (sales: StoredOrder[]) => (sales.length > 0 ? incomeOf(sales) / sales.length : 0);

/** What the stores sold on each of the days. Both ends count, in either order. */
export function storeReport(storeIds: readonly number[], ...ends: [string, string]) {
  const [from, to] = ends.toSorted() as [string, string];
  const byDay = Map.groupBy(salesIn(storeIds), ({ createdAt }) => dayjs(createdAt).format('YYYY-MM-DD'));
  const days = daysBetween(from, to);
  const sales = days.map((day) => byDay.get(day) ?? []);
  const all = sales.flat();

  const series = (headerTitle: string, figureOf: (some: StoredOrder[]) => number) => ({
    headerTitle,
    amount: figureOf(all),
    // Without any sale there is nothing to draw.
    x: all.length > 0 ? days : [],
    y: all.length > 0 ? sales.map(figureOf) : [],
  });
  return {
    salesAnalytics: series('Total sales', incomeOf),
    averageAnalytics: series('Average order value', averageOf),
    orderAnalytics: series('Orders', ({ length }) => length),
  };
}
