/*
 * Opens the explore route once with a search and once without params.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  ShopifyExplore: [{ params: { q: 'studio' } }, { way: 'without a search' }],
};
