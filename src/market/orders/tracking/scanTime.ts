/*
 * Writes a time as day, short month, hour and minute in the manner of the given language.
 */
import { DATE_LOCALES } from '@/i18n/DATE_LOCALES';
import type { Language } from '@/i18n/languages';
import { readTime } from '@/lib/readTime';

/** "5 Mar, 09:30", or nothing for what is no time. */
export function scanTime(value: string, language: Language): string {
  const time = readTime(value);
  if (!time) return '';
  // No time zone is named, so the device's own applies.
  return new Date(time).toLocaleString(DATE_LOCALES[language], {
    day: 'numeric',
    month: 'short',
    hour: '2-digit',
    minute: '2-digit',
  });
}
