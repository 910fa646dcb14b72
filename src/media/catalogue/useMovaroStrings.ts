import { useLanguage } from '@/i18n/appLanguage';

import { movaroStrings } from './movaroStrings';

/** The service is asked in the language of the texts, so that a screen never mixes two. */
const movaroLang = (language: string) => (language in movaroStrings.tables ? language : 'en');

export function useMovaroStrings() {
  const lang = movaroLang(useLanguage());
  return { lang, strings: movaroStrings.in(lang) };
}
