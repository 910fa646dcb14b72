import { writeDate } from '@/core/format/intl';
import { toServerLang } from '@/i18n/languages';
import { readTime } from '@/lib/readTime';

/** When an article appeared, in an app language; empty for what is no time. */
export function formatDate(value: string | null | undefined, language: string): string {
  const time = readTime(value);
  if (!time) return '';
  try {
    return writeDate(time, language === 'ar' ? 'ar-u-nu-latn' : toServerLang(language), {
      day: 'numeric',
      month: 'long',
      year: 'numeric',
      hour: '2-digit',
      minute: '2-digit',
    });
  } catch {
    return time.slice(0, 16).replace('T', ' ');
  }
}
