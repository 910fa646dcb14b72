import dayjs from 'dayjs';

import { writeNumber } from '@/core/format/intl';
import { round2 } from '@/core/format/money/euros';
import { serverNow } from '@/core/http/serverClock';
import { parsePrice } from '@/lib/amount';
import { readNumber } from '@/lib/read';

import type { CorvXQuote } from './Market';
import type { RidePrice } from './Ride';

/** Either a fixed price, or a range. Both are missing while none is known. */
export interface QuotedPrice {
  fixed?: number;
  min?: number;
  max?: number;
}

const inCents = (amount: number | undefined) => (amount === undefined ? undefined : round2(amount));

export function quotePrice({ type, priceEur, estimateMinEur, estimateMaxEur }: RidePrice): QuotedPrice {
  const [price, min, max] = [priceEur, estimateMinEur, estimateMaxEur].map(inCents);
  const isFixed = type !== 'TAXI' || (price !== undefined && min === undefined);
  const ends = [min ?? max, max ?? min].filter((end) => end !== undefined);
  if (isFixed || (ends.length === 0 && price !== undefined)) return { fixed: price };
  return ends.length > 0 ? { min: Math.min(...ends), max: Math.max(...ends) } : {};
}

/** "€12.00", "€12.00–€15.00", or "—" while no price is known. */
export function quotePriceText(ride: RidePrice, format: (amount: number) => string): string {
  const { fixed, min, max } = quotePrice(ride);
  if (fixed !== undefined) return format(fixed);
  if (min === undefined || max === undefined) return '—';
  return min === max ? format(min) : `${format(min)}–${format(max)}`;
}

/** "1.5", or nothing while prices are as usual. */
export function surgeText(multiplier: unknown, locale = 'en-US'): string | undefined {
  const surge = round2(readNumber(multiplier) ?? 1);
  if (surge <= 1) return undefined;
  return writeNumber(surge, locale, { minimumFractionDigits: 1, maximumFractionDigits: 2 });
}

/** One that names no end does not expire. */
export const isQuoteExpired = ({ expiresAt }: Pick<CorvXQuote, 'expiresAt'>, now = serverNow()) =>
  Date.parse(expiresAt ?? '') <= now;

const MIN_AHEAD_MS = 30 * 60_000;
const MAX_AHEAD_MS = 7 * 24 * 60 * 60_000;
const TIME_TO_FINISH_MS = 5 * 60_000;

/**
 * A ride can be booked from half an hour to a week ahead, by when the member has finished the form. Only the days are
 * limits: a time that was missed would become the earliest one.
 */
export function schedulable(now = serverNow()) {
  const earliest = dayjs(now + MIN_AHEAD_MS + TIME_TO_FINISH_MS);
  return {
    value: earliest.toDate(),
    min: earliest.startOf('day').toDate(),
    max: dayjs(now + MAX_AHEAD_MS)
      .endOf('day')
      .toDate(),
  };
}

export function validateSchedule(scheduledAt: string, now = serverNow()): 'ok' | 'tooSoon' | 'tooLate' {
  const ahead = Date.parse(scheduledAt) - now;
  if (!(ahead >= MIN_AHEAD_MS)) return 'tooSoon';
  return ahead > MAX_AHEAD_MS ? 'tooLate' : 'ok';
}

const METER_MARGIN = 1.2;

/** A typed amount above zero, in whole cents. One that can mean two amounts is none. */
export function parseMeter(typed: string): number | undefined {
  const amount = parsePrice(typed);
  return amount?.gt(0) ? amount.toNumber() : undefined;
}

/** What a meter may show without a question: a fifth more than was estimated. */
export const meterCap = (estimateMaxEur: number | undefined) =>
  estimateMaxEur === undefined ? undefined : round2(estimateMaxEur * METER_MARGIN);

export function checkMeter(typed: string, estimateMaxEur: number | undefined): 'ok' | 'invalid' | 'overCap' {
  const amount = parseMeter(typed);
  if (amount === undefined) return 'invalid';
  return amount > (meterCap(estimateMaxEur) ?? Infinity) ? 'overCap' : 'ok';
}
