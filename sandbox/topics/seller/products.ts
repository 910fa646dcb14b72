/*
 * Lists a seller's products by whatever filters and sorts the query names. The query's keys are
 * looked up in two tables, one of tests and one of rankings, and the result is paged and shaped
 * for the member. A new filter or sort needs only an entry in its table.
 */
import { orderBy } from 'es-toolkit';

import type { Fields } from '../../kit/fields.ts';
import { pageOf } from '../../kit/paging.ts';
import { market } from '../../kit/routes.ts';
import type { Listing } from '../../world/market/Listing.ts';
import { listings, priceOf, productsFor } from '../../world/market/products.ts';
import { getStore } from '../../world/market/stores.ts';
import { storesWith } from '../../world/market/storeTeams.ts';

/**
 * Case doesn't matter here, and a product without a shipping value counts as not digital.
 */
const isDigital = ({ shipping }: Listing) => ['digital', 'no'].includes(shipping?.toLowerCase() ?? '');

/** What each query key asks of a product. */
const FILTERS: Record<string, (listing: Listing, value: string) => boolean> = {
  storeId: ({ storeId }, id) => storeId === Number(id),
  categoryId: ({ categoryId }, id) => categoryId === Number(id),
  condition: ({ condition }, wanted) => condition === wanted,
  status: ({ status }, wanted) => status === wanted,
  // The method belongs to the store and not to the product, so digital products have to be ruled
  // out first.
  shipping: (listing, method) => !isDigital(listing) && getStore(listing.storeId).shipping === method,
  // Compares two yes-or-no values: 'Out of stock' keeps what has 0 or less, another value keeps
  // the rest. Uncounted stock reads as Infinity and so is in stock.
  outOfStock: ({ remained = Infinity }, wanted) => (wanted === 'Out of stock') === remained <= 0,
  // 'Sale Price' keeps prices above 0; another value keeps those at 0 or without a price.
  priceType: ({ price = 0 }, wanted) => (wanted === 'Sale Price') === price > 0,
};

/** What each sort key ranks by, and its code for the usual order. The first one given comes first. */
const SORTS: Record<string, { rank: (listing: Listing) => string | number; ascending: string }> = {
  publication: { rank: ({ createdAt }) => createdAt, ascending: 'OldestToLatest' },
  price: { rank: priceOf, ascending: 'lowerToHighest' },
  product: { rank: ({ name }) => name.toLowerCase(), ascending: 'increasing' },
};

function chosen(items: Listing[], query: Fields): Listing[] {
  // Keys with a blank value are left out, so an empty field in the form doesn't filter. The order
  // of the keys is kept, as it ranks the sorts.
  const asked = Object.keys(query.raw).filter((key) => query.optional.text(key));
  // A listing must pass all filters. Keys without one, such as a sort or a page number, let it
  // through.
  const kept = items.filter((listing) =>
    asked.every((key) => FILTERS[key]?.(listing, query.text(key)) ?? true),
  );
  const sorts = asked.flatMap((key) => {
    const sort = SORTS[key];
    return sort
      ? [{ rank: sort.rank, order: query.text(key) === sort.ascending ? 'asc' : 'desc' } as const]
      : [];
  });
  return orderBy(
    kept,
    sorts.map(({ rank }) => rank),
    sorts.map(({ order }) => order),
  );
}

market.get('products/seller/filter', ({ me, query }) => {
  const storeIds = storesWith(me.id, 'products').map(({ id }) => id);
  const own = listings().filter(({ storeId }) => storeIds.includes(storeId));
  // Paging comes after the filters, so the total counts all matches and not just this page.
  const { list, pagination } = pageOf(chosen(own, query), query);
  return { items: productsFor(me.id, list), total: pagination.total };
});
