import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  StaysProperty: { params: { id: '1' } },
  StaysBookings: {},
};
