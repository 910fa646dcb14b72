import { pageOf } from '../../kit/paging.ts';
import { market } from '../../kit/routes.ts';
import { listings, productsFor } from '../../world/market/products.ts';
import { storesWith } from '../../world/market/storeTeams.ts';

market.get('products/seller/filter', ({ me, query }) => {
  const storeIds = storesWith(me.id, 'products').map(({ id }) => id);
  const own = listings().filter(({ storeId }) => storeIds.includes(storeId));
  const { list, pagination } = pageOf(own, query);
  return { items: productsFor(me.id, list), total: pagination.total };
});
