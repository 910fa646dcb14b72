/** What every way of paying for the cart names, so that only one runs at a time. */
export const CART = ['order'] as const;
