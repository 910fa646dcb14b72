import type { Category } from '@/market/catalogue/Category';
import type { ProductFilters } from '@/market/catalogue/filters/ProductFilters';
import type { ProductRecord } from '@/market/product/ProductRecord';

import type { FilterChip } from './filterChips';

export interface FilteredProductsParams {
  filters?: ProductFilters;
  /** Shown without a request, unless `filters` names a category. */
  products?: ProductRecord[];
  /** Names the list that the caller opened, such as its best sellers. */
  filterLabel?: FilterChip;
  /** Only advertised products that run today, for the screen's whole life. */
  isPopularProducts?: boolean;
  fromBuyerHome?: boolean;
  /** Loads from `filters` when no `products` are given. */
  autoSearch?: boolean;
  openFilterModal?: boolean;
  openFilterModalOnMount?: boolean;
  categoryData?: Category;
  fromAllCategory?: boolean;
}
