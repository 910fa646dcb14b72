/*
 * Holds the English texts of the quick purchase: its button titles, its stock line and the toasts
 * that follow an addition.
 */
import { definePack } from '@/i18n/definePack';

export const quickBuyStrings = definePack({
  en: {
    scShop: 'Shop',
    scLoading: 'Loading details…',
    scSoldOut: 'Out of stock',
    scInStock: 'In stock',
    scQty: 'Quantity',
    scChooseOptions: 'CHOOSE OPTIONS',
    scBuyNow: 'BUY NOW',
    scAddToCart: 'Add to cart',
    scGoToCart: 'Go to cart',
    scAddedToCart: 'Added to cart',
    scCartError: "Couldn't add to cart",
  },
});
