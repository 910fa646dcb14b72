/**
 * Gives the English shop texts, including those for stock and supply that can't be had.
 */
export const market = {
  gcbStoreTitle: 'Gift card',

  wishlistToggle: 'Save to wishlist',
  pdOutOfStock: 'Out of stock',
  supplyNotAvailable: 'Supply amount not available',
};
