/*
 * Checks the functions that translate between filters, chips and the request, without a store or a
 * server. Chips are joined into one line of text, so a single comparison covers their wording and
 * their order.
 */
import { queryText } from '@/lib/queryText';

import { type FilterChip, loadedChips, openingChips, withoutChip } from './filterChips';
import type { FilteredProductsParams } from './FilteredProductsParams';
import { type AppliedFilters, productQuery } from './productQuery';

/**
 * Holds a value for each filter that has a chip of its own, so a lost one leaves a gap in the
 * expected texts. `categoryId` is absent, hence the 7 in the query comes from
 * `selectedCategories`.
 */
const EVERYTHING: AppliedFilters = {
  selectedCategories: { id: '7', name: 'Shoes' },
  selctedArticle: 'Used',
  selctedFromPrice: 20,
  selctedToPrice: 50,
  selctedRating: 4,
  selctedContry: { label: 'Italy', value: 105 },
  selectedDiscount: 10,
  selctedTypeArtical: 'newest',
  limit: 20,
  acceptedTokens: ['QVR', 'USDC'],
  searchText: 'red shoes',
};
const BEST: FilterChip = { type: 'bestseller', value: 'Best sellers' };
const SHOES: FilterChip = { type: 'category', value: 'Shoes' };
const USED: FilterChip = { type: 'type', value: 'Used' };

const textOf = (chips: FilterChip[]) => chips.map(({ value }) => value).join(' | ');

// In the second row both zeros vanish and only the upper price is sent. In the third, "&" and "="
// are escaped, so typed text cannot add a parameter.
it.each<[AppliedFilters, string]>([
  [
    EVERYTHING,
    '?page=1&sortBy=createdAt&orderBy=desc&name=red%20shoes&minPrice=20&maxPrice=50&countryId=105&reviews=4&condition=Used&categoryId=7&discount=10&limit=20&acceptedToken=QVR&acceptedToken=USDC',
  ],
  [{ selctedFromPrice: 0, selctedToPrice: 20, selectedDiscount: 0 }, '?page=1&maxPrice=20'],
  [
    { searchText: 'a&limit=1', isPopular: true },
    '?page=1&name=a%26limit%3D1&isAdvertise=true&isActiveToday=true',
  ],
])('builds query %#', (filters, query) => expect(queryText(productQuery(filters))).toBe(query));

it('names the filters differently at opening and after a load', () => {
  const opening = openingChips({ filters: EVERYTHING, filterLabel: BEST, isPopularProducts: true });
  expect(textOf(opening)).toBe(
    'Shoes | Used | $20 - $50 | 4 Stars | Italy | 10% off | QVR | USDC | Best sellers',
  );
  // The bounds 20 and 50 match a price band, whose text replaces them. Popular products were asked
  // for, yet neither line names them, because the best-seller label stands in their place.
  expect(textOf(loadedChips(EVERYTHING, opening))).toBe(
    'Best sellers | Newest First | Shoes | Used | From 20$ to 50$ | 4 Stars | Italy | 10% off | QVR | USDC | "red shoes"',
  );
});

// In order: no chip is left, a list's own chip goes, a category opened from the home goes, popular
// products keep that screen open, and a category not opened from the home leaves its other chip.
it.each<[FilterChip, FilterChip[], FilteredProductsParams, boolean]>([
  [USED, [USED], {}, true],
  [BEST, [BEST, USED], {}, true],
  [SHOES, [SHOES, USED], { fromBuyerHome: true }, true],
  [SHOES, [SHOES, USED], { fromBuyerHome: true, isPopularProducts: true }, false],
  [SHOES, [SHOES, USED], { autoSearch: true }, false],
])('decides whether removal %# leaves the screen', (removed, chips, route, leaves) => {
  expect(withoutChip(removed, { filters: EVERYTHING, chips }, route) === undefined).toBe(leaves);
});

it('removes one token and keeps the other', () => {
  const left = withoutChip(
    { type: 'token', value: 'QVR' },
    { filters: EVERYTHING, chips: loadedChips(EVERYTHING, []) },
    {},
  );
  expect(left?.filters.acceptedTokens).toEqual(['USDC']);
});
