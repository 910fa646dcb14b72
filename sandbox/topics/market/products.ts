/*
 * Answers the product list, the home sections and the product page. The first two start from the
 * active listings and narrow them by the query keys of the request, using one table of filters.
 * The list is then sorted and cut into a page, while the home page cuts each section by a limit.
 * Listings are turned into answers for the asking member last, so filters and sorting work on the
 * raw listings.
 */
import { orderBy } from 'es-toolkit';

import type { Fields } from '../../kit/fields.ts';
import { matches, pageOf } from '../../kit/paging.ts';
import { market } from '../../kit/routes.ts';
import type { Listing } from '../../world/market/Listing.ts';
import { activeListings, getListing, priceOf, productFor, productsFor } from '../../world/market/products.ts';
import { ratingOf } from '../../world/market/reviews.ts';
import { getStore } from '../../world/market/stores.ts';
import { countCampaignView } from '../ads/storeCampaigns.ts';

/**
 * Whole percent below the default price: 75 against 100 gives 25. A missing or zero price counts
 * as no discount, and a price above the default gives a negative number.
 */
const discountOf = ({ price, defaultPrice }: Listing) =>
  price && defaultPrice ? Math.round((1 - price / defaultPrice) * 100) : 0;

/**
 * The token is looked for as part of the text, after vCVQ has been read as QVR.
 */
const acceptsToken = ({ storeId }: Listing, token: string) =>
  String(getStore(storeId).acceptedToken).replace('vCVQ', 'QVR').includes(token);

/** What each query key asks of a listing. */
const FILTERS: Record<string, (listing: Listing, value: string) => boolean> = {
  name: (listing, term) => matches(term, listing.name, listing.productData?.name),
  minPrice: (listing, bound) => priceOf(listing) >= Number(bound),
  maxPrice: (listing, bound) => priceOf(listing) <= Number(bound),
  storeId: ({ storeId }, id) => storeId === Number(id),
  countryId: ({ storeId }, id) => getStore(storeId).country.id === Number(id),
  reviews: (listing, stars) => ratingOf(listing) >= Number(stars),
  condition: ({ condition }, wanted) => condition === wanted,
  categoryId: ({ categoryId }, id) => categoryId === Number(id),
  discount: (listing, percent) => discountOf(listing) >= Number(percent),
  shipping: ({ shipping }, wanted) => shipping?.toLowerCase() === wanted.toLowerCase(),
  acceptedToken: acceptsToken,
  isAdvertise: ({ isAdvertise }) => isAdvertise,
  isActiveToday: ({ isActiveToday }) => isActiveToday,
  country: ({ storeId }, code) => getStore(storeId).country.code === code,
  // Only ebook narrows the list. Any other type lets each listing through.
  type: ({ bookInfo }, type) => type !== 'ebook' || bookInfo !== undefined,
};

function filtered(request: Request): Listing[] {
  // Reads the raw pairs, so a key given twice has to hold for both values. Keys without a filter,
  // such as sortBy, let each listing pass.
  const asked = [...new URL(request.url).searchParams];
  return activeListings().filter((listing) =>
    asked.every(([key, value]) => FILTERS[key]?.(listing, value) ?? true),
  );
}

function sorted(list: Listing[], query: Fields): Listing[] {
  const rank =
    query.optional.text('sortBy') === 'price' ? priceOf : ({ createdAt }: Listing) => Date.parse(createdAt);
  // Without an explicit asc the order is descending: the newest first, or the dearest first when
  // sorting by price.
  const sign = query.optional.text('orderBy') === 'asc' ? 1 : -1;
  return list.toSorted((a, b) => sign * (rank(a) - rank(b)));
}

market.get('products', ({ me, query, request }) => {
  const { list, pagination } = pageOf(sorted(filtered(request), query), query, 100);
  return { items: productsFor(me.id, list), total: pagination.total };
});

market.get('products/home-sections', ({ me, query, request }) => {
  // Sections draw on the same filtered list and may overlap. Big buy listings are left out of them
  // all.
  const list = filtered(request).filter(({ isBigBuy }) => !isBigBuy);
  const first = (section: Listing[]) =>
    productsFor(me.id, section.slice(0, query.optional.number('limit') ?? 12));
  return {
    data: {
      newArrivals: first(list),
      bestSellers: first(
        orderBy(list, [({ promotedAt = '' }) => promotedAt, ({ sold = 0 }) => sold], ['desc', 'desc']),
      ),
      christmas: [],
      international: first(list.filter(({ storeId }) => getStore(storeId).country.code === 'US')),
    },
  };
});

market.get('products/:id', ({ me, params }) => {
  const listing = getListing(params.id);
  // Opening the page is what counts as a view, so this runs on each request, after the listing has
  // been looked up.
  countCampaignView(me.id, listing);
  // Sharing either the category or the store is enough. The first eight in listing order are
  // shown, without ranking.
  const related = activeListings().filter(
    (other) =>
      other !== listing && (other.categoryId === listing.categoryId || other.storeId === listing.storeId),
  );
  return {
    productDetails: productFor(me.id, listing),
    relatedProducts: productsFor(me.id, related.slice(0, 8)),
  };
});
