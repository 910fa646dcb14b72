import { market } from '../../kit/routes.ts';
import { listings } from '../../world/market/products.ts';
import { storeReport } from '../../world/market/storeReport.ts';
import { ownStoresOf, storesWith, storeWith } from '../../world/market/storeTeams.ts';

const NO_FIGURE = { current: 0, last: 0 };

market.get('users/seller/details', ({ me }) => {
  const ids = ownStoresOf(me.id).map(({ id }) => id);
  return {
    storeCount: ids.length,
    productCount: listings().filter(({ storeId }) => ids.includes(storeId)).length,
  };
});

/** The home's month, or with days as its ends the store report. */
market.get('analytics', ({ me, query }) => {
  const from = query.optional.text('from');
  if (!from) return { analytics: { totalSales: NO_FIGURE, conversionRate: NO_FIGURE } };
  return storeReport(reportedStoreIds(me.id, query.optional.text('store')), from, query.text('to'));
});

function reportedStoreIds(memberId: number, store = 'all'): number[] {
  const reported = store === 'all' ? storesWith(memberId, 'orders') : [storeWith(memberId, store, 'orders')];
  return reported.map(({ id }) => id);
}
