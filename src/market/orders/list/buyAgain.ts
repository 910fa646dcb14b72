import { Cart } from '@/core/api/Cart';
import { Order } from '@/core/api/Order';
import { createMaker } from '@/core/sending/createMaker';
import { readCart } from '@/market/cart/CartItem';

/** What an order brings into the cart shows as a line, or as a line that holds more than before. */
const repurchases = createMaker({
  kind: 'repurchase',
  list: async () =>
    readCart(await Cart.getCart()).cartdata.map(({ id, total_qty }) => ({ id: `${id} × ${total_qty}` })),
  create: (orderId: string) => Order.repurchase(orderId),
});

export const buyAgain = (orderId: string) => repurchases.begin()(orderId);
