/*
 * Samples the Orders route as one member, once per tab but All.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  Orders: { member: 'sofia', pages: [['Fulfilled'], ['Unfulfilled'], ['Delivered'], ['Cancelled']] },
};
