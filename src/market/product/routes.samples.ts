/*
 * Example parameters for opening the product routes, by route name, with an array where a route
 * can be opened in several ways.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

/**
 * The items of the list screen pass through readProduct, so each needs an id. ProductDetails can
 * do with the id alone.
 */
export const samples: RouteSamples = {
  ProductDetails: [
    { params: { data: { id: 502 } } },
    { way: 'an auction', params: { data: { id: 510 } } },
    { way: 'a deal', params: { data: { id: 538 }, bigBuy: true, isActiveToday: true } },
    { way: 'that has gone', params: { data: { id: 99_999 } } },
  ],
  ViewAllProdcuttScreen: {
    params: {
      bigBuy: true,
      data: [
        {
          id: 538,
          name: 'Travel flask, 750 ml',
          price: 14,
          image: '/files/seed/products/bottle.jpg',
          currency: 'EURO',
          isverifyByAdmin: true,
        },
        {
          id: 539,
          name: 'Foldable headset',
          price: 39,
          image: '/files/seed/products/headphones.jpg',
          currency: 'EURO',
          isverifyByAdmin: true,
        },
      ],
    },
  },
  Whishlist: {},
};
