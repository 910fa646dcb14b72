import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = { ShopConnectors: { member: 'sofia', params: { storeId: '1' } } };
