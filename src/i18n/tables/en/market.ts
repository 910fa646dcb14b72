export const market = {
  gcbStoreTitle: 'Gift card',

  addToCart: 'Add to cart',
  wishlistToggle: 'Save to wishlist',
  pdOutOfStock: 'Out of stock',
  supplyNotAvailable: 'Supply amount not available',
};
