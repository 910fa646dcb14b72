import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  CorvEatHome: {},
  CorvEatRestaurant: [{ params: { id: 11 } }, { way: 'that has gone', params: { id: 999 } }],
  CorvEatCheckout: {},
  CorvEatOrder: [{ params: { id: '1142' } }, { way: 'that has gone', params: { id: '999' } }],
  CorvEatOrders: {},
};
