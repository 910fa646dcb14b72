import { readIfRecord, readNumber, readText } from '@/lib/read';

/** A badge that the member won in the prize game. */
export interface SeasonBadgeInfo {
  /** "halloween", "christmas" or another season. */
  theme?: string;
  /** When it ends, in milliseconds. */
  until: number;
}

/** The end comes as a number or as a date. */
export const readSeasonBadge = (value: unknown): SeasonBadgeInfo | undefined =>
  readIfRecord(value, ({ theme, until }) => {
    const end = readNumber(until) ?? Date.parse(readText(until) ?? '');
    return end > 0 ? { theme: readText(theme), until: end } : undefined;
  });
