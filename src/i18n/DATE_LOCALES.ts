import type { Language } from './languages';

/** Tags for `writeDate`: English puts the day first, and Arabic keeps Latin digits. */
export const DATE_LOCALES: Record<Language, string> = {
  en: 'en-GB',
  it: 'it-IT',
  es: 'es-ES',
  fr: 'fr-FR',
  ru: 'ru-RU',
  hi: 'hi-IN',
  cn: 'zh-CN',
  ar: 'ar-u-nu-latn',
};
