import { market } from '../../kit/routes.ts';
import { getOrder } from '../../world/market/orders.ts';
import { orderInFull } from '../../world/market/orderViews.ts';
import { storeWith } from '../../world/market/storeTeams.ts';

market.get('order/seller/:id', ({ me, params }) => {
  const order = getOrder(params.id);
  storeWith(me.id, order.storeId, 'orders');
  return orderInFull(order);
});
