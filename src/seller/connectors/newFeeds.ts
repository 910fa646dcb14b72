import { createMaker } from '@/core/sending/createMaker';
import type { Id } from '@/lib/sameId';

import { type FeedSource, type Mapping, ShopConnectors } from './ShopConnectors';

interface FeedImport {
  storeId: Id;
  source: FeedSource;
  mapping: Mapping;
  currency?: string;
}

/** The same address sent twice would be connected twice. */
export const newFeeds = createMaker({
  kind: 'shop-feed',
  list: async ({ storeId }) => (await ShopConnectors.store(storeId)).connections,
  async create({ storeId, source, mapping, currency }: FeedImport) {
    const { connection, stats } = await ShopConnectors.importFeed(storeId, source, mapping, currency);
    return { ...connection, stats };
  },
  isIt: ({ type }, { source }) => type === ('url' in source ? 'FEED_URL' : 'FEED_FILE'),
  hasEnded: ({ status }) => status === 'DISCONNECTED',
});
