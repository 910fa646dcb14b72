import { definePack } from '@/i18n/definePack';

/** @provisional Only the section's name so far. */
export const familyStrings = definePack({
  en: { title: 'Family' },
  it: { title: 'Famiglia' },
  es: {
    title: 'Familia',
  },
  fr: {
    title: 'Famille',
  },
  ru: {
    title: 'Семья',
  },
  hi: {
    title: 'परिवार',
  },
  cn: {
    title: '家庭',
  },
  ar: {
    title: 'العائلة',
  },
});
