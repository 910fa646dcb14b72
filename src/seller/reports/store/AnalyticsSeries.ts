import dayjs from 'dayjs';

import { readList, readNumber, readRecord, readText } from '@/lib/read';
import type { TimePoint } from '@/seller/reports/charts/TimeChart';

/** One figure of a store over a period. */
export interface AnalyticsSeries {
  headerTitle: string;
  /** The whole period's. */
  amount?: number;
  x: (string | number)[];
  y: number[];
}

export const REPORT_KEYS = ['salesAnalytics', 'averageAnalytics', 'orderAnalytics'] as const;

export type ReportKey = (typeof REPORT_KEYS)[number];

export type StoreAnalyticsReport = Partial<Record<ReportKey, AnalyticsSeries>>;

function readSeries(value: unknown): AnalyticsSeries {
  const raw = readRecord(value);
  return {
    headerTitle: readText(raw.headerTitle) ?? '',
    amount: readNumber(raw.amount),
    x: readList(raw.x, (time) => readText(time) ?? readNumber(time)),
    y: readList(raw.y, readNumber),
  };
}

export function readStoreReport(answer: unknown): StoreAnalyticsReport {
  const raw = readRecord(answer);
  return Object.fromEntries(REPORT_KEYS.filter((key) => raw[key]).map((key) => [key, readSeries(raw[key])]));
}

/** A time and a value have the same place. A bare date is a day of the seller's. */
export const pointsOf = ({ x, y }: AnalyticsSeries): TimePoint[] =>
  x
    .slice(0, y.length)
    .map((time, place) => ({ time: dayjs(time).valueOf(), value: y[place] ?? 0 }))
    .filter(({ time }) => Number.isFinite(time));
