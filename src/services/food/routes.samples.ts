import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  CorvEatHome: {},
  CorvEatRestaurant: { params: { id: 11 } },
  CorvEatCheckout: {},
  CorvEatOrder: { params: { id: '1142' } },
  CorvEatOrders: {},
};
