/** The same in every language. */
export const fixedTexts = {
  loadFailed: "Couldn't load this product. Please retry.",
  exceedsStock: 'The quantity you selected exceeds available stock. Please reduce the quantity.',
  added: 'Item added to cart.',
  cardAdded: 'Item added to cart',
  cardRemoved: 'Item removed from cart',
  addFailed: 'Error adding item',
  removeFailed: 'Error removing item',
  contactSeller: 'Contact seller',
};
