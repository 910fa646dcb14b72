import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  Meeting: { params: { code: 'ABC123' } },
};
