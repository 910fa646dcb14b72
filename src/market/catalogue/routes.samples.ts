import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  AllCategory: {},
  FilteredProducts: {
    params: { filters: { selectedCategories: { id: '1', name: 'Home' } }, autoSearch: true },
  },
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
