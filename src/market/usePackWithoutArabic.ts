import { useLanguage } from '@/i18n/appLanguage';
import type { Pack } from '@/i18n/definePack';

/** For the marketplace screens that read English when the app is in Arabic. */
export function usePackWithoutArabic<English extends Record<string, string>>(pack: Pack<English>) {
  const language = useLanguage();
  return pack.in(language === 'ar' ? 'en' : language);
}
