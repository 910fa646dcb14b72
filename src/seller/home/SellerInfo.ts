import { readIfRecord, readList, readNumber, readNumbers, readRecord, readText } from '@/lib/read';
import { readBuyerName } from '@/market/orders/readBuyerName';

/** The summary of the seller home. */
export interface SellerInfo {
  storeCount: number;
  productCount: number;
}

export const readSellerInfo = (answer: unknown): SellerInfo =>
  readNumbers(answer, ['storeCount', 'productCount']);

/** One figure, now and in the period before. */
export interface Figure {
  current: number;
  last: number;
}

export interface RecentOrder {
  date: string;
  customer: string;
  /** In dollars. */
  total: number;
  fulfillmentStatus: string;
}

interface Share {
  name: string;
  /** From 0 to 100. */
  percent: number;
}

/** How the seller sold in a period. What the server leaves out counts as 0 or as empty. */
export interface SellerAnalytics {
  /** The month that they are of, as "2026-12". */
  month?: string;
  analytics: Record<(typeof FIGURES)[number], Figure>;
  /** The income chart: a date and the earnings of each bar. */
  revenueStatics: { x: (string | number)[]; y: number[] };
  orderData: RecentOrder[];
  /** The products that sold best. */
  categoryData: Share[];
  /** The slices of the pie that `countryData` is the legend of. */
  countryGraph: { y: number }[];
  countryData: Share[];
}

const FIGURES = ['totalSales', 'conversionRate', 'orders', 'products', 'customers'] as const;

const readShare = (value: unknown) =>
  readIfRecord(value, (raw): Share => ({ name: readText(raw.name) ?? '', ...readNumbers(raw, ['percent']) }));

const readRecentOrder = (value: unknown) =>
  readIfRecord(value, (raw): RecentOrder => ({
    date: readText(raw.date) ?? '',
    customer: readBuyerName(raw.customer),
    ...readNumbers(raw, ['total']),
    fulfillmentStatus: readText(raw.fulfillmentStatus) ?? '',
  }));

export function readSellerAnalytics(answer: unknown): SellerAnalytics {
  const raw = readRecord(answer);
  const figures = readRecord(raw.analytics);
  const { x, y } = readRecord(raw.revenueStatics);
  return {
    analytics: Object.fromEntries(
      FIGURES.map((name) => [name, readNumbers(figures[name], ['current', 'last'])]),
    ) as SellerAnalytics['analytics'],
    revenueStatics: {
      x: readList(x, (date) => readText(date) ?? readNumber(date)),
      y: readList(y, (earnings) => readNumber(earnings) ?? 0),
    },
    orderData: readList(raw.orderData, readRecentOrder),
    categoryData: readList(raw.categoryData, readShare),
    countryGraph: readList(raw.countryGraph, (slice) => readNumbers(slice, ['y'])),
    countryData: readList(raw.countryData, readShare),
  };
}
