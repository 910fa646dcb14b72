/*
 * Turns the stored months of a job into a short label in the reader's language, leaving out an end
 * that is missing.
 */
import { compact } from 'es-toolkit';

import { localDate } from '@/i18n/localDate';
import type { CorvInExperience } from '@/jobs/client/CorvInProfile';

/** "Sep 2023" for "2023-09". What is no month stays as it is. */
export function monthLabel(month: string | undefined, locale?: string): string {
  // A day after the month does no harm: "2023-09-15" is read as "2023-09".
  const [, year, monthOfYear] = /^(\d{4})-(0[1-9]|1[0-2])/.exec(month ?? '') ?? [];
  if (!year || !monthOfYear) return month ?? '';
  // Date counts months from 0, so 09 becomes 8.
  const start = new Date(Number(year), Number(monthOfYear) - 1);
  return localDate(start, locale).format('MMM YYYY');
}

/** "Mar 2021 – Present" */
export const experienceRange = (
  { startDate, endDate, current }: Pick<CorvInExperience, 'startDate' | 'endDate' | 'current'>,
  present = '',
  locale?: string,
): string =>
  compact([monthLabel(startDate, locale), current ? present : monthLabel(endDate, locale)]).join(' – ');
