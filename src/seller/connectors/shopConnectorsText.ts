import { useLanguage } from '@/i18n/appLanguage';
import { fill, type PlaceholderValues } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';

import { shopConnectorsStrings } from './shopConnectorsStrings';

export type ShopConnectorsKey = keyof typeof shopConnectorsStrings.tables.en;

/** Whether there is a text for a key that was made from a server's code. */
export const hasShopConnectorsKey = (key: string): key is ShopConnectorsKey =>
  Object.hasOwn(shopConnectorsStrings.tables.en, key);

/** An unknown key is its own text: ask `hasShopConnectorsKey` first. */
export const shopConnectorsText = (lang: string | undefined, key: string, vars?: PlaceholderValues) =>
  fill(lookUp(shopConnectorsStrings.in(lang), key) ?? key, vars);

export function useShopConnectorsStrings() {
  const lang = useLanguage();
  return {
    lang,
    t: (key: ShopConnectorsKey, vars?: PlaceholderValues) => shopConnectorsText(lang, key, vars),
  };
}
