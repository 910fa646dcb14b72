import dayjs, { type ManipulateType } from 'dayjs';

import { type Amount, convertBlance, currencyFormatter } from '@/core/format/amounts';

interface Charged {
  amount: Amount;
  txFees?: Amount | null;
  txType?: string | number | null;
}

interface Dated {
  txAt: string | number | Date;
}

export interface MonthGroup<Row> {
  title: string;
  data: Row[];
}

export type ChartPoint = [timeMs: number, amount: number];

const FEE_FREE_TYPE = 1;
const NET_SCALE = 1e7;

function netAmount({ amount, txFees, txType }: Charged): number {
  const gross = Number(amount);
  const fees = Number(txFees ?? NaN);
  if (Number.isNaN(fees) || Number(txType) === FEE_FREE_TYPE) return Math.abs(gross);

  // Only a whole gross amount keeps the sign of the difference.
  const net = Number.isInteger(gross) ? gross - fees : Math.abs(gross - fees);
  return Math.round(net * NET_SCALE) / NET_SCALE;
}

export const getTransactionHistoryConvertAmount = (row: Charged): string => convertBlance(netAmount(row));

export const getTransactionHistoryAmount = (row: Charged): string => currencyFormatter(netAmount(row));

export function groupTransactionsByMonth<Row extends Dated>(
  rows?: readonly Row[] | null,
  pattern = 'MMMM YYYY',
): MonthGroup<Row>[] {
  const groups = new Map<string, MonthGroup<Row>>();
  for (const row of rows ?? []) {
    const title = dayjs(row.txAt).locale('en').format(pattern);
    const group = groups.get(title) ?? { title, data: [] };
    group.data.push(row);
    groups.set(title, group);
  }
  return [...groups.values()];
}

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
  const cutOff = dayjs().subtract(count, unit).valueOf();

  const totals = new Map<number, number>();
  for (const { txAt, amount } of rows) {
    const time = dayjs(txAt).valueOf();
    if (time > cutOff) totals.set(time, (totals.get(time) ?? 0) + Number(amount));
  }
  return [...totals].sort(([a], [b]) => a - b);
}
