import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  CorvNewsTab: {},
  CorvNewsArticle: { params: { id: '33' } },
  CorvNewsComposer: {},
  CorvNewsSafety: { params: { next: 'composer' } },
};
