/*
 * Turns dated amounts into chart points: it drops rows before a cut-off, adds up those that share
 * a moment, and sorts the sums by time.
 */
import dayjs, { type ManipulateType } from 'dayjs';

import type { Amount } from '@/core/format/money/amounts';

import type { Dated } from './groupTransactionsByMonth';

export type ChartPoint = [timeMs: number, amount: number];

const CHART_SPANS: Record<number, [number, ManipulateType]> = {
  7: [7, 'day'],
  30: [1, 'month'],
  90: [3, 'month'],
  180: [6, 'month'],
  365: [1, 'year'],
};

/** A coin's activity over the last `rangeDays`, oldest first. An unknown range means one day. */
export function getFilteredChartData(
  rows: readonly (Dated & { amount: Amount })[],
  rangeDays: number,
): ChartPoint[] {
  const [count, unit] = CHART_SPANS[rangeDays] ?? [1, 'day'];
  // Months are calendar months: from 31 March 2024, a range of 30 goes back to 29 February, at the
  // same hour.
  const cutOff = dayjs().subtract(count, unit).valueOf();

  const totals = new Map<number, number>();
  for (const { txAt, amount } of rows) {
    const time = dayjs(txAt).valueOf();
    // A row exactly at the cut-off is left out, and so is one with an unreadable date, since NaN
    // compares false.
    if (time > cutOff) totals.set(time, (totals.get(time) ?? 0) + Number(amount));
  }
  return [...totals].sort(([a], [b]) => a - b);
}
