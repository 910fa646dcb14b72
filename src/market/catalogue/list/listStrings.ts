/*
 * Defines the product list's texts, read with `usePack` while rendering and with `getPack`
 * elsewhere. Braces mark a slot: "{n} Stars" filled with 4 gives "4 Stars". The `sort_` keys end
 * in the values of `SortOrder`, because `loadedChips` builds the key from the chosen order, so a
 * new order needs a text here as well.
 */
import { definePack } from '@/i18n/definePack';

export const listStrings = definePack(
  {
    en: {
      eyebrow: 'Zibbo · Shop',
      titleShop: 'Shop',
      titlePopular: 'Popular',
      searchPlaceholder: 'Search products',
      removeFilter: 'Remove {filter}',
      chipPopular: 'Popular Products',
      chipStars: '{n} Stars',
      chipDiscount: '{n}% off',
      sort_asc: 'Price Low to High',
      sort_desc: 'Price High to Low',
      sort_newest: 'Newest First',
      sort_oldest: 'Oldest First',
      nothingApplied: 'No filters applied yet',
      nothingAppliedHint: 'Use the filter button to start exploring products',
      backToHome: 'Back to Home',
      noProducts: 'No products found',
      noProductsHint: 'Try adjusting your filters to find more products',
      adjustFilters: 'Adjust Filters',
      loadFailed: 'Error applying filters. Please try again.',
      blankSearch: 'Please enter a search term',
      addedToCart: 'Item added to cart',
      removedFromCart: 'Item removed from cart',
      storeMissing: 'Unable to view product: store information is missing',
    },
  },
  { limited: true },
);
