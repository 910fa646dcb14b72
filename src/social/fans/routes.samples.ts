/*
 * Sample openings of the fans screen, with and without the creator tab.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  CorvantaFans: [
    { member: 'maya', params: { tab: 'creator' } },
    { way: 'from a push', params: {} },
  ],
};
