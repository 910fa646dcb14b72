/*
 * Sample params for the ride screens, with two cases for CorvXRide.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  CorvXHome: {},
  CorvXRide: [{ params: { id: '7' } }, { way: 'that has gone', params: { id: '999' } }],
  CorvXRides: {},
};
