import { answerOr } from '@/core/sending/answerOr';
import { createMaker } from '@/core/sending/createMaker';
import { mayHold } from '@/core/sending/mayHold';
import type { Id } from '@/lib/sameId';

import type { ShopConnection } from './ShopConnection';
import { type FeedSource, hostOf, type Mapping, ShopConnectors } from './ShopConnectors';

interface FeedImport {
  storeId: Id;
  source: FeedSource;
  mapping: Mapping;
  currency?: string;
}

const listFiles = async (storeId: Id) =>
  (await ShopConnectors.store(storeId)).connections.filter(({ type }) => type === 'FEED_FILE');

/**
 * The same address sent twice would be connected twice. A file that is uploaded again only brings its products up to date,
 * so it goes out anew, and no colleague's file passes for it.
 */
export const newFeeds = createMaker({
  kind: 'shop-feed',
  list: async ({ storeId }) => (await ShopConnectors.store(storeId)).connections,
  async create({ storeId, source, mapping, currency }: FeedImport) {
    const before = 'file' in source ? await listFiles(storeId).catch(() => undefined) : undefined;
    const sending = ShopConnectors.importFeed(storeId, source, mapping, currency);
    const { connection, stats } = await answerOr(sending, async () => {
      const isKnown = ({ id, lastSyncAt }: ShopConnection) =>
        before?.some((file) => file.id === id && file.lastSyncAt === lastSyncAt);
      const read = before && (await listFiles(storeId)).find((file) => !isKnown(file));
      return read && { connection: read, stats: read.stats };
    });
    return { ...connection, stats };
  },
  isIt: ({ type, siteHost, siteUrl }, { source }) =>
    'url' in source &&
    type === 'FEED_URL' &&
    mayHold({ host: hostOf(siteHost ?? siteUrl) }, { host: hostOf(source.url) }),
  hasEnded: ({ status }) => status === 'DISCONNECTED',
});
