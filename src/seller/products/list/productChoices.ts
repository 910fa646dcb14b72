import type { Query } from '@/lib/queryText';
import { ALL_STORES } from '@/seller/kit/storeChoices';

/** What the seller chose in the filter and sort sheets; empty where nothing is chosen. The names are the server's. */
export const NO_CHOICES = {
  condition: '',
  shipping: '',
  outOfStock: '',
  categoryId: '',
  priceType: '',
  publication: '',
  price: '',
  product: '',
};

export type ProductChoices = typeof NO_CHOICES;

export const SORT_KEYS = ['publication', 'price', 'product'] as const;
export const FILTER_KEYS = ['condition', 'shipping', 'outOfStock', 'categoryId', 'priceType'] as const;

/** The list always asks for its first page, and grows by asking for a longer one. */
export function productQuery(limit: number, choices: ProductChoices, storeId: string): Query {
  const { publication, price, product, ...filters } = choices;
  return {
    page: 1,
    limit,
    ...filters,
    storeId: storeId === ALL_STORES ? '' : storeId,
    publication,
    price,
    product,
  };
}
