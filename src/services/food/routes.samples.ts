/*
 * Sample params for the food routes, by route name.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

const summary = {
  id: 11,
  name: 'Trattoria Lario',
  cuisine: 'Pizza',
  city: 'Como',
  etaMin: 30,
  deliveryFeeEur: 2.5,
  minOrderEur: 10,
  open: true,
  demo: false,
};

/**
 * An empty object stands for a route without params. Ids appear as numbers and as text, since the
 * routes accept both.
 */
export const samples: RouteSamples = {
  CorvEatHome: {},
  CorvEatRestaurant: [
    { params: { id: 11 } },
    { way: 'that has gone', params: { id: 999 } },
    { way: 'from the list', params: { id: 11, summary } },
  ],
  CorvEatCheckout: {},
  CorvEatOrder: [{ params: { id: '1142' } }, { way: 'that has gone', params: { id: '999' } }],
  CorvEatOrders: {},
};
