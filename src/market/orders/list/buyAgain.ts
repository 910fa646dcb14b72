import { Order } from '@/core/api/Order';
import { createMaker } from '@/core/sending/createMaker';
import { fetchCartLines } from '@/market/cart/fetchCartLines';
import type { MarketOrder } from '@/market/orders/MarketOrder';

const repurchases = createMaker({
  kind: 'repurchase',
  list: fetchCartLines,
  create: ({ id }: MarketOrder) => Order.repurchase(id),
  textOf: ({ id }) => id,
  isIt: ({ productId }, { productOrder = [] }) => productOrder.some((line) => line.productId === productId),
});

export const buyAgain = (order: MarketOrder) => repurchases.begin()(order);
