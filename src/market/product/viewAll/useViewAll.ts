import { useState } from 'react';

import { Product } from '@/core/api/Product';
import { SearchProduct } from '@/core/api/SearchProduct';
import { createLatest } from '@/lib/createLatest';
import type { Query } from '@/lib/queryText';
import { useSubmit } from '@/lib/useSubmit';
import type { ProductFilters } from '@/market/catalogue/filters/ProductFilters';
import { SORTING } from '@/market/catalogue/list/productQuery';
import { toggleWishlist } from '@/market/catalogue/toggleWishlist';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { isReviewed } from '@/market/product/productRules';
import { readProductItems } from '@/market/product/readProduct';

const MAX_RESULTS = 1000;

/** Unlike the filtered list's query, this one sends a 0. */
function filterQuery(filters: ProductFilters, name: string): Query {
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
export function useViewAll(base: ProductRecord[], bigBuy: boolean | undefined) {
  const [latest] = useState(createLatest);
  const [text, setText] = useState('');
  const [results, setResults] = useState<ProductRecord[]>();
  const [hearts, setHearts] = useState<Record<string, boolean>>({});

  async function showResults(request: Promise<unknown>) {
    const signal = latest.begin();
    const answer = await request;
    if (!signal.aborted) setResults(readProductItems(answer));
  }

  function search(next: string) {
    setText(next);
    if (next === '') {
      latest.cancel();
      setResults(undefined);
    } else {
      // A failed search leaves the grid as it was, and the next letter asks again.
      showResults(SearchProduct.search(next)).catch(() => undefined);
    }
  }

  const like = useSubmit(async (product: ProductRecord) => {
    if (bigBuy || product.isBigBuy) return;
    if (await toggleWishlist(product)) setHearts((now) => ({ ...now, [product.id]: !product.isWishlist }));
  });

  return {
    text,
    search,
    products: (results ?? base)
      .filter(isReviewed)
      .map((product) =>
        product.id in hearts ? Object.assign({}, product, { isWishlist: hearts[product.id] }) : product,
      ),
    applyFilters: (filters: ProductFilters) =>
      showResults(Product.getProductsList(filterQuery(filters, text))),
    onPressLikeProduct: like.submit,
  };
}
