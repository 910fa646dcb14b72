/*
 * Sample entries for the two network routes, keyed by route name.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  corvinConnections: { pages: [['Requests'], ['Discover']] },
  corvinViewers: {},
};
