/*
 * Sample pages and parameters for the routes declared in this folder.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  fennikSearch: {},
  Trends: { pages: [['Trending'], ['News']] },
  HashtagScr: { params: { data: { name: '#camping' } } },
};
