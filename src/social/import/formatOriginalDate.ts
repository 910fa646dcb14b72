import { writeDate } from '@/core/format/intl';
import { DATE_LOCALES } from '@/i18n/DATE_LOCALES';
import type { Language } from '@/i18n/languages';
import { readTime } from '@/lib/readTime';

/** "5 Mar 2024", or null for what is no date. */
export function formatOriginalDate(value: string | number | undefined, language: Language): string | null {
  const time = readTime(value);
  if (!time) return null;
  try {
    return writeDate(time, DATE_LOCALES[language], {
      day: 'numeric',
      month: 'short',
      year: 'numeric',
    });
  } catch {
    // Not every phone knows every locale.
    return time.slice(0, 'YYYY-MM-DD'.length);
  }
}
