export const LANGUAGES = ['en', 'it', 'es', 'fr', 'ru', 'hi', 'cn', 'ar'] as const;

/** An app language code. Chinese is "cn" here and "zh" on the server and on the phone. */
export type Language = (typeof LANGUAGES)[number];

export const LANGUAGE_STORAGE_KEY = 'app_language';

export function isSupportedLanguage(value: unknown): value is Language {
  return LANGUAGES.some((language) => language === value);
}

/** The form of a code that the server keeps, which is also its locale tag for `Intl`. */
export function toServerLang(code: string): string {
  if (code === 'cn') return 'zh';
  return code === 'rus' ? 'ru' : code;
}

/** Reads an app code, a server code or a locale identifier such as "zh-Hans-CN". */
export function parseLanguage(code: string | null | undefined): Language | undefined {
  const prefix = toServerLang(code?.toLowerCase().split(/[-_]/)[0] ?? '');
  return LANGUAGES.find((language) => toServerLang(language) === prefix);
}
