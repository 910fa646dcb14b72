/*
 * Works out which movements a statement covers and how its period is named. A choice becomes a
 * span in milliseconds with a caption, the span filters the moves, and the caption is extended
 * when the loaded list may not reach back to the start. All of it is computed from the arguments,
 * with the current time passed in.
 */
import dayjs from 'dayjs';

import { phoneMoment, phoneMonth } from '@/core/format/phoneDates';
import { fill } from '@/i18n/fill';
import { ACTIVITY_LIMIT } from '@/money/balance/client/Banking';
import type { WalletActivityRow } from '@/money/balance/client/WalletActivityRow';

import type { StatementStrings } from './statementStrings';

export type PeriodName = 'month' | 'lastMonth' | 'year' | 'all' | 'custom';
export type DirectionChoice = 'all' | 'in' | 'out';

/** Both ends belong to it, down to the millisecond. */
interface Span {
  startMs: number;
  endMs: number;
}

export interface PeriodChoice {
  period: PeriodName;
  from: Date;
  to: Date;
}

export const dayText = (date: Date) => dayjs(date).format('DD/MM/YYYY');

export const spanOf = (date: Date, unit: 'day' | 'month' | 'year'): Span => ({
  startMs: dayjs(date).startOf(unit).valueOf(),
  endMs: dayjs(date).endOf(unit).valueOf(),
});

const monthOf = (date: Date) => ({
  ...spanOf(date, 'month'),
  caption: phoneMonth(dayjs(date).format('YYYY-MM')),
});

export function resolvePeriod(
  { period, from, to }: PeriodChoice,
  now: Date,
  s: StatementStrings,
): Span & { caption: string } {
  const periods = {
    month: () => monthOf(now),
    // A shorter month is no trouble: dayjs takes March 31 back to the last day of February, and
    // the span then covers all of February.
    lastMonth: () => monthOf(dayjs(now).subtract(1, 'month').toDate()),
    year: () => ({ ...spanOf(now, 'year'), caption: String(now.getFullYear()) }),
    all: () => ({ startMs: 0, endMs: Infinity, caption: s.allTime }),
    // Whole days are taken at both ends, so the same day twice covers that day. An end before the
    // start selects nothing.
    custom: () => ({
      startMs: spanOf(from, 'day').startMs,
      endMs: spanOf(to, 'day').endMs,
      caption: `${dayText(from)} – ${dayText(to)}`,
    }),
  };
  return periods[period]();
}

export function selectMoves(
  moves: readonly WalletActivityRow[],
  { startMs, endMs }: Span,
  direction: DirectionChoice,
) {
  return moves.filter((move) => {
    const time = Date.parse(move.createdAt);
    // An unreadable date parses to NaN, fails both comparisons and drops the move.
    return time >= startMs && time <= endMs && (direction === 'all' || direction === move.direction);
  });
}

/** Since when there are all movements: of a member who has had many, the service no longer tells the first ones. */
export const wholeSince = (moves: readonly WalletActivityRow[]) =>
  moves.length < ACTIVITY_LIMIT ? 0 : Math.min(...moves.map(({ createdAt }) => Date.parse(createdAt)));

/** The period's name, which tells what is missing of it. */
export function captionFor(
  { startMs, caption }: Pick<Span, 'startMs'> & { caption: string },
  moves: readonly WalletActivityRow[],
  s: StatementStrings,
) {
  const since = wholeSince(moves);
  // A list below the limit gives 0, which no span from 1970 on starts before, so the plain caption
  // stays.
  return since > startMs
    ? fill(s.cutPeriod, { period: caption, time: phoneMoment(new Date(since)) })
    : caption;
}

export const periodSummary = (period: string, count: number, s: StatementStrings) =>
  fill(count === 1 ? s.oneTransaction : s.transactions, { period, count });
