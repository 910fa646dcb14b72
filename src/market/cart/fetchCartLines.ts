import { Cart } from '@/core/api/Cart';

import { readCart } from './CartItem';

/** What is added to the cart shows as a new line, or as a line that holds more than before. */
export const fetchCartLines = async () =>
  readCart(await Cart.getCart()).cartdata.map(
    ({ id, total_qty, productId, productVariantCombinationId: variantId }) => ({
      id: `${id} × ${total_qty}`,
      productId,
      variantId,
    }),
  );
