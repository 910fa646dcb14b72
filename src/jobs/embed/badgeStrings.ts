import { definePack } from '@/i18n/definePack';

/** Apart from the section's pack, because the feed loads it. */
export const badgeStrings = definePack({
  en: { inBadgePro: 'CorvIn profile' },
  it: { inBadgePro: 'Profilo CorvIn' },
  es: { inBadgePro: 'Perfil de CorvIn' },
  fr: { inBadgePro: 'Profil CorvIn' },
  ru: { inBadgePro: 'Профиль CorvIn' },
  hi: { inBadgePro: 'CorvIn प्रोफ़ाइल' },
  cn: { inBadgePro: 'CorvIn 主页' },
  ar: { inBadgePro: 'ملف CorvIn' },
});
