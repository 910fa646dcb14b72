import { Cart } from '@/core/api/Cart';
import { Order } from '@/core/api/Order';
import { createMaker } from '@/core/sending/createMaker';
import { readCart } from '@/market/cart/CartItem';
import type { MarketOrder } from '@/market/orders/MarketOrder';

/** What an order brings into the cart shows as a line, or as a line that holds more than before. */
const repurchases = createMaker({
  kind: 'repurchase',
  list: async () =>
    readCart(await Cart.getCart()).cartdata.map(({ id, total_qty, productId }) => ({
      id: `${id} × ${total_qty}`,
      productId,
    })),
  create: ({ id }: MarketOrder) => Order.repurchase(id),
  textOf: ({ id }) => id,
  isIt: ({ productId }, { productOrder = [] }) => productOrder.some((line) => line.productId === productId),
});

export const buyAgain = (order: MarketOrder) => repurchases.begin()(order);
