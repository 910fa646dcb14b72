/*
 * Holds the search text and the results that stand in for the opener's products. Typing and
 * filtering both pass their request to showResults, where only the latest one may fill the grid.
 * Whichever list is on show goes through isReviewed at render.
 */
import { useState } from 'react';

import { Product } from '@/core/api/Product';
import { SearchProduct } from '@/core/api/SearchProduct';
import { createLatest } from '@/lib/createLatest';
import type { Query } from '@/lib/queryText';
import type { ProductFilters } from '@/market/catalogue/filters/ProductFilters';
import { hearts } from '@/market/catalogue/hearts';
import { SORTING } from '@/market/catalogue/list/productQuery';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { isReviewed } from '@/market/product/productRules';
import { readProductItems } from '@/market/product/readProduct';

const MAX_RESULTS = 1000;

/** Unlike the filtered list's query, this one sends a 0. */
function filterQuery(filters: ProductFilters, name: string): Query {
  // Without a chosen sorting the spread adds no keys, and a filter that is not set leaves its
  // field undefined.
  return {
    page: 1,
    limit: MAX_RESULTS,
    shipping: 'yes',
    name,
    minPrice: filters.selctedFromPrice,
    maxPrice: filters.selctedToPrice,
    ...(filters.selctedTypeArtical && SORTING[filters.selctedTypeArtical]),
    condition: filters.selctedArticle,
    discount: filters.selectedDiscount,
    reviews: filters.selctedRating,
    categoryId: filters.selectedCategories?.id,
    countryId: filters.selctedContry?.value,
  };
}

/** The opener's products, until a search or a filter brings others from the whole catalogue. */
export function useViewAll(base: ProductRecord[]) {
  // Kept in state so that all renders share one instance. A new one per render could not overtake
  // the request of an earlier render.
  const [latest] = useState(createLatest);
  const [text, setText] = useState('');
  // Undefined means that no search or filter is in force, so the opener's products show. An empty
  // array is a search that found nothing, and leaves the grid empty.
  const [results, setResults] = useState<ProductRecord[]>();

  // Both `begin` and `ask` run before the wait, so that they mark when the request was made. If
  // "fl" answers after "flask", its signal is aborted and the grid keeps "flask", though the
  // hearts still hear of its products.
  async function showResults(request: Promise<unknown>) {
    const signal = latest.begin();
    const hear = hearts.ask();
    const products = readProductItems(await request);
    hear(products);
    if (!signal.aborted) setResults(products);
  }

  // Text of spaces alone counts as empty. Clearing also cancels the request under way, or its late
  // answer would cover the opener's products again.
  function search(next: string) {
    setText(next);
    const name = next.trim();
    if (name === '') {
      latest.cancel();
      setResults(undefined);
    } else {
      // A failed search leaves the grid as it was, and the next letter asks again.
      showResults(SearchProduct.search(name)).catch(() => undefined);
    }
  }

  return {
    text,
    search,
    products: (results ?? base).filter(isReviewed),
    // Unlike in `search`, a failure is passed on, so that the caller can tell it from success.
    applyFilters: (filters: ProductFilters) =>
      showResults(Product.getProductsList(filterQuery(filters, text.trim()))),
  };
}
