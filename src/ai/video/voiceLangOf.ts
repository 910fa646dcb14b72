import { parseLanguage, toServerLang } from '@/i18n/languages';

/** The languages of a narration, in the order in which they are offered, by their own names. */
export const AI_VOICE_LANGS = ['it', 'en', 'es', 'fr', 'ru', 'hi', 'zh', 'ar'] as const;

export type AiVoiceLang = (typeof AI_VOICE_LANGS)[number];

export const VOICE_LANG_NAMES: Record<AiVoiceLang, string> = {
  it: 'Italiano',
  en: 'English',
  es: 'Español',
  fr: 'Français',
  ru: 'Русский',
  hi: 'हिन्दी',
  zh: '中文',
  ar: 'العربية',
};

export function voiceLangOf(languageCode?: string): AiVoiceLang {
  const language = toServerLang(parseLanguage(languageCode) ?? '');
  return AI_VOICE_LANGS.find((lang) => lang === language) ?? 'en';
}
