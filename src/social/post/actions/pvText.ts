import { getLanguage } from '@/i18n/appLanguage';
import { mainStrings, type StringKey } from '@/i18n/mainStrings';

/** A text about private accounts. These read in English for Arabic. */
export function pvText(key: StringKey): string {
  const language = getLanguage();
  return mainStrings.in(language === 'ar' ? 'en' : language)[key];
}
