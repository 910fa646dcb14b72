/*
 * Sample parameters for opening the order page as a seller: once with just the order's id, once
 * with what a list adds.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

const id = '28520431-10b5-0115-abce-82653f8f522e';

export const samples: RouteSamples = {
  OrderDetails: [
    { member: 'sofia', params: { selectedOrder: { id }, isSeller: true } },
    {
      way: 'from the orders',
      member: 'sofia',
      params: {
        selectedOrder: { id, date: '2026-10-14T09:30:00.000Z' },
        status: 'New',
        color: '#FABE00',
        isSeller: true,
      },
    },
  ],
};
