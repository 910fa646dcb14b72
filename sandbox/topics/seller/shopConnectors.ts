import type { ShopConnection } from '@/seller/connectors/ShopConnection';

import { market } from '../../kit/routes.ts';
import { createState } from '../../kit/state.ts';
import { ago, fromNow } from '../../kit/time.ts';
import type { Wire } from '../../kit/Wire.ts';
import { storeWith } from '../../world/market/storeTeams.ts';

/** Terra Ceramics has an outside shop of its own, where one product lacks a price. */
const connections = createState((): Wire<ShopConnection>[] => [
  {
    id: 1,
    storeId: 1,
    type: 'WOOCOMMERCE',
    status: 'ACTIVE',
    siteUrl: 'https://terra.example',
    siteHost: 'terra.example',
    shopName: 'Terra Studio',
    platformVersion: '9.4',
    currency: 'EUR',
    credentialHint: '…7f3a',
    ordersEnabled: true,
    syncIntervalHours: 6,
    syncing: false,
    lastSyncAt: ago({ hours: 2 }),
    nextSyncAt: fromNow({ hours: 4 }),
    lastSyncStatus: 'PARTIAL',
    stats: { total: 18, created: 0, updated: 17, hidden: 0, errors: 1, skipped: 0 },
    productCount: 17,
  },
]);

market.get('shop-connectors/stores/:id', ({ me, params }) => {
  const store = storeWith(me.id, params.id, 'products');
  return {
    data: {
      storeId: store.id,
      connections: connections().filter(({ storeId }) => storeId === store.id),
      shopify: { connected: false },
      limits: { maxProducts: 5000, maxFeedMb: 20 },
    },
  };
});
