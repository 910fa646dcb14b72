/*
 * Answers the store lists, the public directory, the store page and the follow button. The member
 * routes convert stores with storeFor for the asking member, while the directory is open to all
 * and uses a plain entry of its own. Following changes both the member's set of stores and the
 * follower count on the store.
 */
import { matches, pageOf } from '../../kit/paging.ts';
import { market } from '../../kit/routes.ts';
import { listings, listingsOf, productsFor, storeFor } from '../../world/market/products.ts';
import { followedStoreIds, getStore, openStores, type Store } from '../../world/market/stores.ts';
import { ownStoresOf } from '../../world/market/storeTeams.ts';

const itemsFor = (memberId: number, list: Store[]) => ({
  items: list.map((store) => storeFor(memberId, store)),
});

/**
 * Adds up the units sold over the store's listings. A listing without a figure counts as 0.
 */
const salesOf = ({ id }: Store) => listingsOf(id).reduce((sum, { sold = 0 }) => sum + sold, 0);

/**
 * Groups by name and counts: Italy, France, Italy gives Italy 2 and France 1. Equal counts keep
 * the order in which the names first appeared.
 */
function facetsOf<Facet extends { name: string }>(values: Facet[]) {
  const byName = new Map<string, Facet & { count: number }>();
  for (const value of values)
    byName.set(value.name, { ...value, count: (byName.get(value.name)?.count ?? 0) + 1 });
  return [...byName.values()].toSorted((a, b) => b.count - a.count);
}

function directoryEntry({ id, name, avatar, city, country, category, numberOfFollower }: Store) {
  return {
    id,
    name,
    avatar,
    city,
    country,
    category,
    followers: numberOfFollower,
    productsOnSale: listingsOf(id).length,
  };
}

market.get('stores', ({ me }) => itemsFor(me.id, ownStoresOf(me.id)));

market.get('stores/search', ({ me, query }) =>
  itemsFor(
    me.id,
    openStores().filter(({ name, description }) => matches(query.optional.text('name'), name, description)),
  ),
);

market.get('stores/top-sellers', ({ me, query }) =>
  itemsFor(
    me.id,
    openStores()
      .toSorted((a, b) => salesOf(b) - salesOf(a))
      .slice(0, query.number('limit')),
  ),
);

market.open.get('stores/directory', ({ query }) => {
  const categoryId = query.optional.number('category');
  const countryCode = query.optional.text('country');
  // Without a category, or with 0, each store passes.
  const inCategory = ({ category }: Store) => !categoryId || category.id === categoryId;
  const inCountry = ({ country }: Store) => !countryCode || country.code === countryCode;

  // Narrowed by the search alone, because the facets below need the stores before the category and
  // country filters.
  const named = openStores().filter(({ name }) => matches(query.optional.text('search'), name));
  // The filters return a new array, so the sort below may work in place without touching the list
  // behind the facets.
  const hits = named.filter(inCategory).filter(inCountry);
  if (query.optional.text('sort') === 'followers')
    hits.sort((a, b) => b.numberOfFollower - a.numberOfFollower);
  const {
    list,
    pagination: { currentPage, lastPage, limit, total },
  } = pageOf(hits, query);

  // Each facet leaves out its own filter and applies the other. With Italy chosen, the countries
  // still show what France would give, while the categories count Italian stores only.
  return {
    items: list.map(directoryEntry),
    total,
    page: currentPage,
    limit,
    hasMore: currentPage < lastPage,
    facets: {
      categories: facetsOf(named.filter(inCountry).map(({ category }) => category)),
      countries: facetsOf(named.filter(inCategory).map(({ country }) => country)),
    },
  };
});

market.get('stores/:id', ({ me, params }) => {
  const store = getStore(params.id);
  return {
    ...storeFor(me.id, store),
    Product: productsFor(
      me.id,
      listings().filter(({ storeId }) => storeId === store.id),
    ),
  };
});

market.put('stores/following/:id', ({ me, params }) => {
  const store = getStore(params.id);
  const followed = followedStoreIds(me.id);
  // Deleting tells whether the store was in the set. If it was, the member has just stopped
  // following. If not, the store is added below.
  const isFollowed = !followed.delete(store.id);
  if (isFollowed) followed.add(store.id);
  // Moves in step with the set, by one for each toggle, so the count must not be changed apart
  // from it.
  store.numberOfFollower += isFollowed ? 1 : -1;
  return { isFollowed };
});
