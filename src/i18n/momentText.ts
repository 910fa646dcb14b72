/*
 * Writes a time as a short day, month, hour and minute in the conventions of the given language.
 */
import { writeDate } from '@/core/format/intl';

import { DATE_LOCALES } from './DATE_LOCALES';
import type { Language } from './languages';

/** "24 Dec, 18:05". Empty for what is no time. */
export function momentText(time: string | undefined, language: Language): string {
  // A missing time goes the way of unreadable text: both give an invalid date, whose time is NaN.
  const date = new Date(time ?? '');
  if (Number.isNaN(date.getTime())) return '';
  return writeDate(date, DATE_LOCALES[language], {
    day: 'numeric',
    month: 'short',
    hour: '2-digit',
    minute: '2-digit',
  });
}
