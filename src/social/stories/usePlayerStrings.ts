import { useLanguage } from '@/i18n/appLanguage';

import { storyStrings } from './storyStrings';

export const stringsFor = (language: string) => storyStrings.in(language === 'ar' ? 'en' : language);

/** The texts of the player and the viewers list, which are English for Arabic members. */
export function usePlayerStrings() {
  return stringsFor(useLanguage());
}
