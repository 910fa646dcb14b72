/*
 * Reads and changes the cart through one endpoint, where the HTTP verb tells the actions apart.
 */
import { marketApi } from '@/core/http/apiClient';

import { EndPoints } from './EndPoints';

type CartLine = {
  productId: string | number;
  productVariantCombinationId?: string | number;
  total_qty: number;
};

export const Cart = {
  getCart: () => marketApi.get(EndPoints.cart),
  // The line is sent as the body here, but as query parameters on removal.
  addToCart: (line: CartLine & { currency?: string }) => marketApi.post(EndPoints.cart, line),
  /** Sets the line's quantity to `total_qty`; 0 removes the line. */
  removeItemCart: (params: CartLine & { cartItemId: string | number }) =>
    marketApi.delete(EndPoints.cart, { params }),
};
