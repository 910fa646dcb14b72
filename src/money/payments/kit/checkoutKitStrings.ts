/*
 * Defines the four short labels of the checkout, here in English.
 */
import { definePack } from '@/i18n/definePack';

export const checkoutKitStrings = definePack({
  en: { eyebrow: 'Zibbo · Checkout', cart: 'Cart', address: 'Address', payment: 'Payment' },
});
