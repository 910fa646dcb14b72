/*
 * Holds the English texts of the search, as one pack for the search screen and the result
 * sections. `{n}` and `{text}` are filled in where a text is shown, so a changed text has to keep
 * its placeholders.
 */
import { definePack } from '@/i18n/definePack';

/**
 * The keys from `productsTitle` on come in matching sets, because `ResultsSection` joins its
 * `kind` to an ending, such as `stores` and `None`; renaming one breaks that lookup.
 */
export const searchStrings = definePack(
  {
    en: {
      placeholder: 'Search products and stores',
      found: '{n} found',
      products: 'Products',
      stores: 'Stores',
      noResults: 'No results',
      noResultsHint: 'Nothing matches “{text}”. Try another word or browse the categories.',
      newEyebrow: 'Just listed',
      newTitle: 'New on Zibbo',
      trendingEyebrow: 'Shop by',
      trendingTitle: 'Trending categories',
      trendingEmpty: 'No trending categories available',
      sellersEyebrow: 'Community',
      sellersTitle: 'Top sellers',
      productCount: '{n} products',
      itemCount: '{n} items',
      close: 'Close',

      productsTitle: 'Products & Services',
      productsSearching: 'Searching products...',
      productsNone: 'No products found for "{text}"',
      productsMore: 'View More ({n} more items)',
      productsAll: 'All Products',
      productsRelated: 'Products related to "{text}"',
      storesTitle: 'Stores',
      storesSearching: 'Searching stores...',
      storesNone: 'No stores found for "{text}"',
      storesMore: 'View More ({n} more stores)',
      storesAll: 'All Stores',
      storesRelated: 'Stores related to "{text}"',
    },
  },
  { limited: true },
);
