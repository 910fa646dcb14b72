import { Cart } from '@/core/api/Cart';

import { type CartItem, readCart } from './CartItem';

/** What is added to the cart shows as a new line, or as a line that holds more than before. */
export const linesOf = (items: readonly CartItem[]) =>
  items.map(({ id, total_qty, productId, productVariantCombinationId: variantId }) => ({
    id: `${id} × ${total_qty}`,
    productId,
    variantId,
  }));

export const fetchCartLines = async () => linesOf(readCart(await Cart.getCart()).cartdata);
