import { market } from '../../kit/routes.ts';
import { listings } from '../../world/market/products.ts';
import { ownStoresOf } from '../../world/market/storeTeams.ts';

const NO_FIGURE = { current: 0, last: 0 };

market.get('users/seller/details', ({ me }) => {
  const ids = ownStoresOf(me.id).map(({ id }) => id);
  return {
    storeCount: ids.length,
    productCount: listings().filter(({ storeId }) => ids.includes(storeId)).length,
  };
});

market.get('analytics', () => ({
  analytics: { totalSales: NO_FIGURE, conversionRate: NO_FIGURE },
}));
