/**
 * Gives the English cart label, which also stands in where a translation is missing.
 */
export const checkout = {
  addToCart: 'Add to cart',
};
