import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  fennikSearch: {},
  Trends: {},
  HashtagScr: { params: { data: { name: '#camping' } } },
};
