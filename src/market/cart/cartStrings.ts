/*
 * Holds the cart's wording as a language pack with English entries, which the screen and its lines
 * read through usePackWithoutArabic.
 */
import { definePack } from '@/i18n/definePack';

export const cartStrings = definePack({
  en: {
    yourCart: 'Your cart',
    alert: 'Alert',
    shopNow: 'Shop now',
    placeholder: 'Leave at the concierge, intercom number…',
    checkout: 'Checkout',
    removeTitle: 'Remove item?',
    delete: 'Remove',
    cancel: 'Cancel',
    fewer: 'Decrease quantity',
    more: 'Increase quantity',
  },
});
