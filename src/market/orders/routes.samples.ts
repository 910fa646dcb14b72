/*
 * Lists sample parameters for opening MyOrder, from none at all to an order that has gone.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  MyOrder: [
    {},
    { way: 'after a purchase', params: { isBackHome: true } },
    { way: 'from a notification', params: { orderId: '72c6afce-1b4f-cb16-8c51-86484ac8e86c' } },
    { way: 'an order that has gone', params: { orderId: '999' } },
  ],
};
