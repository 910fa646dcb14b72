/*
 * Navigates to the product list with parameters that make it load a category without the buyer
 * submitting anything.
 */
import type { Category } from '@/market/catalogue/Category';
import { categoryFilter, NO_CHOICES } from '@/market/catalogue/filters/ProductFilters';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

import type { FilteredProductsParams } from './FilteredProductsParams';

/** Opens the product list on one category, with every other filter cleared. */
export function openCategory(category: Category, extra?: FilteredProductsParams) {
  // `extra` comes last, so `filters` given there replace the category's as a whole and are not
  // merged with them.
  navigate(screens.FilteredProducts, {
    filters: { ...NO_CHOICES, ...categoryFilter(category) },
    openFilterModalOnMount: false,
    autoSearch: true,
    categoryData: category,
    ...extra,
  });
}
