/*
 * Gives example params for the five catalogue screens, in the form that a visit to each would
 * carry. Screens that take no params have an empty entry. A screen that opens in more than one way
 * has an array, with one sample for each way.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

/**
 * FilteredProducts opens either with filters and autoSearch, or with a ready list of products and
 * a label for it; the second entry says so in `way`. The ids tie the data together: the mug's
 * storeId and its store's id are both '1', the same Terra Ceramics that AllStores lists.
 */
export const samples: RouteSamples = {
  AllCategory: {},
  FilteredProducts: [
    { params: { filters: { selectedCategories: { id: '1', name: 'Home' } }, autoSearch: true } },
    {
      way: 'a list of the shop’s home',
      params: {
        products: [
          {
            id: '501',
            name: 'Stoneware mug',
            status: 'Active',
            isverifyByAdmin: true,
            isAdvertise: false,
            isActiveToday: false,
            isBigBuy: false,
            storeId: '1',
            store: { id: '1', name: 'Terra Ceramics', acceptedToken: ['QVR'] },
            defaultPrice: 24,
            currency: 'EURO',
            gallery: [{ url: '/files/seed/products/mug.jpg' }],
            productVariantColor: [],
            productVariantCombination: [],
            reviews: [],
          },
        ],
        isPopularProducts: false,
        fromBuyerHome: true,
        filters: { selctedTypeArtical: 'newest' },
        filterLabel: { type: 'bestseller', value: 'Bestsellers' },
      },
    },
  ],
  AllStores: {
    params: {
      stores: [
        {
          storeId: '1',
          store: {
            id: '1',
            name: 'Terra Ceramics',
            images: [{ url: '/files/seed/stores/terra-ceramics-logo.jpg' }],
          },
        },
        {
          storeId: '5',
          store: {
            id: '5',
            name: 'Paper Harbour',
            images: [{ url: '/files/seed/stores/paper-harbour-logo.jpg' }],
          },
        },
      ],
    },
  },
  AllShopsDirectory: {},
  EbookList: {},
};
