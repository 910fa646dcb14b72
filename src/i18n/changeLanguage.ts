import { mainApi } from '@/core/http/apiClient';
import { storage } from '@/platform/storage';

import { invalidateContentLanguage } from './contentLanguage';
import { type Language, LANGUAGE_STORAGE_KEY, toServerLang } from './languages';
import { translateTo, translationLanguage } from './translator';

function saveLanguageToProfile(code: string) {
  mainApi.put('user/me/language', { lang: toServerLang(code) }).catch(() => {
    // The next `syncLanguageToProfile` finds the difference and sends it again.
  });
}

/** Switches the translation layer, the stored choice and the profile's copy; not the language slice. */
export async function changeLanguage(code: Language) {
  try {
    translateTo(code);
    await storage.setItem(LANGUAGE_STORAGE_KEY, code);
    invalidateContentLanguage();
    saveLanguageToProfile(code);
  } catch (error) {
    console.error('Error changing language:', error);
  }
}

/** For a caller that has just read the profile. */
export function syncLanguageToProfile(serverLanguage: string | null | undefined) {
  const language = translationLanguage();
  if (serverLanguage !== toServerLang(language)) saveLanguageToProfile(language);
}
