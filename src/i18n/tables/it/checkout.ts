/*
 * Holds the Italian checkout text, keyed and typed after the English table.
 */
import type { Translation } from '@/i18n/definePack';
import type { checkout as english } from '@/i18n/tables/en/checkout';

export const checkout: Translation<typeof english> = {
  addToCart: 'Aggiungi al carrello',
};
