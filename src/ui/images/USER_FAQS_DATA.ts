import { screens } from '@/navigation/screens';

import { IMAGES } from './IMAGES';

/** The shortcuts to the help pages. */
export const USER_FAQS_DATA = {
  faqUser1: { image: IMAGES.faqUser1, redirectTo: screens.Helpcenter, type: 'screen' },
  faqUser2: { image: IMAGES.faqUser2, redirectTo: screens.FennikHelp, type: 'screen' },
  faqUser3: { image: IMAGES.faqUser3, redirectTo: screens.Bank, type: 'screen' },
  faqUser4: { image: IMAGES.faqUser4, redirectTo: screens.Zibbomain, type: 'screen' },
} as const;
