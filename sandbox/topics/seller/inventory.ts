/*
 * Shows the stock of the products a member may manage and changes it by a signed amount. Both
 * routes rest on the 'products' right: the list filters by the stores that grant it, and the
 * change checks the store of the one listing.
 */
import { orderBy } from 'es-toolkit';

import type { Fields } from '../../kit/fields.ts';
import { refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import type { Listing } from '../../world/market/Listing.ts';
import { getListing, listings } from '../../world/market/products.ts';
import { getStore } from '../../world/market/stores.ts';
import { storesWith, storeWith } from '../../world/market/storeTeams.ts';

/**
 * Lets through '5', '+5' and '-3' but not '' or '1.5', so the later Number() can't give NaN.
 */
const WHOLE_NUMBER = /^[+-]?\d+$/;

/** By the query's name: what to sort by, and the code for the usual order. */
const SORTS = [
  ['quantity', ({ remained = Infinity }: Listing) => remained, 'smallestToBigger'],
  ['publication', ({ createdAt }: Listing) => createdAt, 'OldestToLatest'],
  ['product', ({ name }: Listing) => name.toLowerCase(), 'increasing'],
] as const;

/**
 * When several sorts are asked for, SORTS sets their precedence, not the query. Stock that isn't
 * counted ranks as Infinity, so it comes last from smallest to bigger.
 */
function sorted(items: Listing[], query: Fields) {
  const chosen = SORTS.filter(([name]) => query.optional.text(name));
  return orderBy(
    items,
    chosen.map(([, valueOf]) => valueOf),
    chosen.map(([name, , ascending]) => (query.text(name) === ascending ? 'asc' : 'desc')),
  );
}

const itemOf = ({ id, name, productData, sku, gallery, image, remained, storeId }: Listing) => ({
  id,
  name: productData?.name ?? name,
  sku,
  image: typeof image === 'string' ? image : (image?.url ?? gallery[0]?.url),
  remained,
  storeName: getStore(storeId).name,
});

market.get('products/seller/inventory', ({ me, query }) => {
  const storeIds = storesWith(me.id, 'products').map(({ id }) => id);
  const own = listings().filter(({ storeId }) => storeIds.includes(storeId));
  return sorted(own, query).slice(0, query.number('limit')).map(itemOf);
});

market.put('products/seller/:id', ({ me, params, body }) => {
  const listing = getListing(params.id);
  storeWith(me.id, listing.storeId, 'products');
  const typed = (body.optional.text('total') ?? '').trim();
  if (!WHOLE_NUMBER.test(typed)) refuse(400, 'INVALID_AMOUNT', { message: 'Enter a whole number.' });
  // Undefined means that nobody counts this stock, which differs from 0, where more can be added.
  if (listing.remained === undefined)
    refuse(400, 'STOCK_NOT_COUNTED', { message: 'The stock of this product is not counted.' });

  // The form's `total` is a change and not a new level. With 4 left, '-3' leaves 1 and lowers the
  // listing's total by 3 as well, while '-5' would give -1 and is refused.
  const remained = listing.remained + Number(typed);
  if (remained < 0) refuse(400, 'NOT_ENOUGH_STOCK', { message: 'There is not that much in stock.' });
  Object.assign(listing, { remained, total: (listing.total ?? 0) + Number(typed) });
  return 'Stock updated';
});
