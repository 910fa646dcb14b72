import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = { corvinProfile: {}, corvinEditProfile: {} };
