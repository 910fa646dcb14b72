/*
 * Turns a language code into a readable name, trying the platform's localised names, then the
 * table of own names, then the bare code.
 */
import { capitalizeFirstLetter } from '@/core/format/names';
import { toServerLang } from '@/i18n/languages';
import { lookUp } from '@/i18n/lookUp';

const OWN_NAMES = {
  it: 'Italiano',
  en: 'English',
  es: 'Español',
  fr: 'Français',
  ru: 'Русский',
  hi: 'हिन्दी',
  cn: '中文',
  zh: '中文',
  de: 'Deutsch',
  pt: 'Português',
  ar: 'العربية',
  ja: '日本語',
  ko: '한국어',
  tr: 'Türkçe',
  nl: 'Nederlands',
  pl: 'Polski',
  ro: 'Română',
  uk: 'Українська',
};

function localisedName(code: string, appLanguage: string): string | undefined {
  try {
    // With `fallback: 'none'` an unknown code gives `undefined` instead of the code itself, so
    // `langName` can go on to the table.
    const names = new Intl.DisplayNames([toServerLang(appLanguage)], { type: 'language', fallback: 'none' });
    return names.of(toServerLang(code));
  } catch {
    // Hermes has no `DisplayNames`.
    return undefined;
  }
}

/** A language's name in the app language or, where the phone cannot tell, in its own. */
export function langName(code: string | undefined, appLanguage: string, fallback: string): string {
  // A missing code and "other" name no language, so neither is looked up.
  if (!code || code === 'other') return fallback;
  return capitalizeFirstLetter(localisedName(code, appLanguage)) || (lookUp(OWN_NAMES, code) ?? code);
}
