/*
 * Gives each connector screen a signed-in member and the params it opens with, plus, for the
 * detail screen, the labels of its further tabs.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  ShopConnectors: { member: 'sofia', params: { storeId: '1' } },
  ShopConnectorSetup: { member: 'sofia', params: { storeId: '1', kind: 'FEED', maxFeedMb: 20 } },
  ShopConnectorDetail: {
    pages: [['Orders sent to your site'], ['Products with errors'], ['Categories']],
    member: 'sofia',
    params: { connectionId: '1' },
  },
};
