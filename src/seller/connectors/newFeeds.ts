import { answerOr } from '@/core/sending/answerOr';
import { createMaker } from '@/core/sending/createMaker';
import { mayHold } from '@/core/sending/mayHold';
import type { Id } from '@/lib/sameId';

import { type FeedSource, hostOf, type Mapping, ShopConnectors } from './ShopConnectors';

interface FeedImport {
  storeId: Id;
  source: FeedSource;
  mapping: Mapping;
  currency?: string;
}

const listFiles = async (storeId: Id) =>
  (await ShopConnectors.store(storeId)).connections.filter(({ type }) => type === 'FEED_FILE');

/** The same address sent twice would be connected twice. */
export const newFeeds = createMaker({
  kind: 'shop-feed',
  list: async ({ storeId }) => (await ShopConnectors.store(storeId)).connections,
  async create({ storeId, source, mapping, currency }: FeedImport) {
    const before = 'file' in source ? await listFiles(storeId).catch(() => []) : [];
    const sending = ShopConnectors.importFeed(storeId, source, mapping, currency);
    // A file that is uploaded again brings its products up to date, and no new connection tells so.
    const { connection, stats } = await answerOr(sending, async () => {
      const renewed = (await listFiles(storeId)).find(({ id, lastSyncAt }) =>
        before.some((file) => file.id === id && file.lastSyncAt !== lastSyncAt),
      );
      return renewed && { connection: renewed, stats: renewed.stats };
    });
    return { ...connection, stats };
  },
  isIt: ({ type, siteHost, siteUrl }, { source }) =>
    'url' in source
      ? type === 'FEED_URL' && mayHold({ host: hostOf(siteHost ?? siteUrl) }, { host: hostOf(source.url) })
      : type === 'FEED_FILE',
  hasEnded: ({ status }) => status === 'DISCONNECTED',
});
