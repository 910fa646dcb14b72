/*
 * Splits movements into calendar days of the phone's time zone and gives each day a heading. The
 * groups keep the order in which their days first occur, so the caller's order decides what stands
 * on top.
 */
import dayjs from 'dayjs';

import { phoneDate } from '@/core/format/phoneDates';
import type { WalletActivityRow } from '@/money/balance/client/WalletActivityRow';

import type { MoveStrings } from './moveStrings';

export interface DayOfMoves {
  day: string;
  label: string;
  moves: WalletActivityRow[];
}

/**
 * Steps back by a calendar day, not within the month's numbers: with 1 March as today, 28 February
 * is Yesterday.
 */
function dayLabel(time: string, s: MoveStrings, today: number): string {
  if (dayjs(today).isSame(time, 'day')) return s.bkToday;
  if (dayjs(today).subtract(1, 'day').isSame(time, 'day')) return s.bkYesterday;
  return phoneDate(time, { weekday: 'short', day: 'numeric', month: 'short' });
}

/** A day stands where its first movement does. */
export function groupByDay(moves: readonly WalletActivityRow[], s: MoveStrings, today: number): DayOfMoves[] {
  const days = new Map<string, DayOfMoves>();
  for (const move of moves) {
    const day = dayjs(move.createdAt).format('YYYY-MM-DD');
    // The label is worked out only for the first movement of a day; later ones join the existing
    // group.
    const group = days.get(day) ?? { day, label: dayLabel(move.createdAt, s, today), moves: [] };
    group.moves.push(move);
    // Setting a key that the map already holds does not move it, so the order of days stays that
    // of first occurrence.
    days.set(day, group);
  }
  return [...days.values()];
}
