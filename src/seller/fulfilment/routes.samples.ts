import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  OrderDetails: {
    member: 'sofia',
    params: { selectedOrder: { id: '28520431-10b5-0115-abce-82653f8f522e' }, isSeller: true },
  },
};
