import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';

import { isSupportedLanguage, type Language, toServerLang } from './languages';

// A copy of the language slice, so that texts can be read outside the state store's provider
// and by the modules that the state store itself is built from.
const appLanguage = createStore<Language>('en');

/** For the state store, which calls it whenever it changes. To change the language, dispatch. */
export function followLanguageSlice(code: unknown) {
  appLanguage.set(isSupportedLanguage(code) ? code : 'en');
}

export const getLanguage = appLanguage.get;

export function useLanguage(): Language {
  return useStore(appLanguage);
}

/** The app language as a tag for `Intl` and dayjs. */
export function getLocale(): string {
  return toServerLang(getLanguage());
}

export function useLocale(): string {
  return toServerLang(useLanguage());
}
