/*
 * Lists the members and parameters with which the shipping screens can be opened as samples.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

/**
 * The shipping tests open the screen with the Casa Luce parameters and look its zones up under id
 * 7.
 */
export const samples: RouteSamples = {
  ShippingDetail: { member: 'sofia' },
  ShippingRates: [
    {
      member: 'sofia',
      params: {
        selectedItem: {
          id: '7',
          name: 'Casa Luce',
          images: [],
          acceptedToken: [],
          numberOfFollower: 3,
          isFollowed: false,
          isDeleted: false,
          ProductLength: 4,
          Product: [],
        },
      },
    },
    { way: 'a new profile', member: 'sofia' },
  ],
};
