/*
 * Counts a member's own stores with their listings, and answers analytics requests in two forms.
 * The home's figures cover the stores the member owns, while the store report covers those picked
 * by the 'orders' right.
 */
import { market } from '../../kit/routes.ts';
import { listings } from '../../world/market/products.ts';
import { sellerAnalytics } from '../../world/market/sellerAnalytics.ts';
import { storeReport } from '../../world/market/storeReport.ts';
import { ownStoresOf, storesWith, storeWith } from '../../world/market/storeTeams.ts';

market.get('users/seller/details', ({ me }) => {
  const ids = ownStoresOf(me.id).map(({ id }) => id);
  return {
    storeCount: ids.length,
    productCount: listings().filter(({ storeId }) => ids.includes(storeId)).length,
  };
});

/** The home's month, or with days as its ends the store report. */
market.get('analytics', ({ me, query }) => {
  // The presence of `from` picks the form, and each form reads its own pair of dates: `from` and
  // `to`, or `startDate` and `endDate`.
  const from = query.optional.text('from');
  if (!from) {
    const ids = ownStoresOf(me.id).map(({ id }) => id);
    return sellerAnalytics(ids, query.text('startDate'), query.text('endDate'));
  }
  return storeReport(reportedStoreIds(me.id, query.optional.text('store')), from, query.text('to'));
});

/**
 * Without a store the default 'all' applies, as an undefined argument takes it.
 */
function reportedStoreIds(memberId: number, store = 'all'): number[] {
  const reported = store === 'all' ? storesWith(memberId, 'orders') : [storeWith(memberId, store, 'orders')];
  return reported.map(({ id }) => id);
}
