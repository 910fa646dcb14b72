import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  PlaceDetail: { params: { placeId: 'castle-gardens' } },
  FennikMap: {},
  LocationPicker: {},
};
