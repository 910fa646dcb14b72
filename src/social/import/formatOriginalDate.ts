import { lookUp } from '@/i18n/lookUp';
import { readTime } from '@/lib/readTime';

const LOCALES = {
  it: 'it-IT',
  es: 'es-ES',
  fr: 'fr-FR',
  ru: 'ru-RU',
  hi: 'hi-IN',
  cn: 'zh-CN',
  ar: 'ar-u-nu-latn',
};

/** "5 Mar 2024", or null for what is no date. */
export function formatOriginalDate(value: string | number | undefined, language: string): string | null {
  const time = readTime(value);
  if (!time) return null;
  try {
    return new Date(time).toLocaleDateString(lookUp(LOCALES, language) ?? 'en-GB', {
      day: 'numeric',
      month: 'short',
      year: 'numeric',
    });
  } catch {
    // Not every phone knows every locale.
    return time.slice(0, 'YYYY-MM-DD'.length);
  }
}
