/*
 * Holds the English texts of the wishlist: its title, its error and empty states, and the labels
 * of an entry.
 */
import { definePack } from '@/i18n/definePack';

export const wishlistStrings = definePack({
  en: {
    wishlist: 'Wishlist',
    wishlistLoadError: "Couldn't load your wishlist",
    pullToRetry: 'Pull down to try again.',
    wishlistEmptyTitle: 'Your wishlist is empty',
    wishlistEmptySub: 'Tap the heart on a product to save it here.',
    shopNow: 'Shop now',
    addToCart: 'Add to cart',
    Color: 'Color',
    Size: 'Size',
  },
});
