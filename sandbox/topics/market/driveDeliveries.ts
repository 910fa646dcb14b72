import { market } from '../../kit/routes.ts';
import { driveDeliveries } from '../../world/market/driveDeliveries.ts';
import { getOrder } from '../../world/market/orders.ts';
import { getStore } from '../../world/market/stores.ts';
import { mayIn } from '../../world/market/storeTeams.ts';

// Of the orders that the member bought or sells.
market.get('zibbo-drive/orders', ({ me, query }) => {
  const ids = query.text('ids').split(',');
  const own = driveDeliveries().filter(({ orderId }) => {
    if (!ids.includes(orderId)) return false;
    const { buyerId, storeId } = getOrder(orderId);
    return buyerId === me.id || mayIn(me.id, getStore(storeId), 'orders');
  });
  return {
    data: { deliveries: Object.fromEntries(own.map(({ orderId, status }) => [orderId, { status }])) },
  };
});
