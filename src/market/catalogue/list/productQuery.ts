/*
 * Translates the applied filters into the query of a product request. The page is 1 here, and
 * `loadMore` overrides it for later pages, so the other parameters stay equal from page to page.
 */
import type { Query } from '@/lib/queryText';
import type { ProductFilters, SortOrder } from '@/market/catalogue/filters/ProductFilters';

export interface AppliedFilters extends ProductFilters {
  searchText?: string | null;
  isPopular?: boolean;
}

export const SORTING: Record<SortOrder, Query> = {
  desc: { sortBy: 'price', orderBy: 'desc' },
  asc: { sortBy: 'price', orderBy: 'asc' },
  newest: { sortBy: 'createdAt', orderBy: 'desc' },
  oldest: { sortBy: 'createdAt', orderBy: 'asc' },
};

/** A 0 asks for nothing, so it is not sent. */
export function productQuery(filters: AppliedFilters): Query {
  // An own `categoryId` wins over the id of `selectedCategories`. A missing sort order spreads to
  // nothing, which leaves both sorting keys out.
  return {
    page: 1,
    ...(filters.selctedTypeArtical && SORTING[filters.selctedTypeArtical]),
    name: filters.searchText?.trim(),
    minPrice: filters.selctedFromPrice || null,
    maxPrice: filters.selctedToPrice || null,
    countryId: filters.selctedContry?.value,
    reviews: filters.selctedRating || null,
    condition: filters.selctedArticle,
    categoryId: filters.categoryId ?? filters.selectedCategories?.id,
    discount: filters.selectedDiscount || null,
    limit: filters.limit || null,
    acceptedToken: filters.acceptedTokens,
    ...(filters.isPopular && { isAdvertise: true, isActiveToday: true }),
  };
}
