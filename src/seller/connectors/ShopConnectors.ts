/*
 * Sends the requests that test, connect, feed, sync, change and disconnect the outside shops of a
 * store, and runs the answers through the readers of ShopConnection. Where an answer can get lost
 * after the server has acted, connecting, saving categories and changing the status look at the
 * server again and compare. For connecting, that comparison rests on lastSeen, which store() fills
 * and connectSite reads, so a store should be loaded before a site is connected to it. Feeds take
 * a path of their own through feedBody, as plain data or as a form.
 */
import { StoreBaseUrl } from '@/core/http/baseUrls';
import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { MARKET_SERVICE } from '@/core/http/MARKET_SERVICE';
import { answerOr } from '@/core/sending/answerOr';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { sendOnce } from '@/core/sending/sendOnce';
import { sanitizeUploadFilename } from '@/core/upload/sanitizeUploadFilename';
import { apiPath } from '@/lib/apiPath';
import { createAccountStore } from '@/lib/createAccountStore';
import { unwrapEnvelope } from '@/lib/read';
import { readNewest } from '@/lib/readNewest';
import type { Id } from '@/lib/sameId';
import { transfer } from '@/platform/transfer';

import {
  type ConnectionDetail,
  normConnection,
  readConnectionDetail,
  readDisconnected,
  readFeedPreview,
  readImportResult,
  readStoreConnectors,
  readTestResult,
  type ShopConnection,
  storedMatch,
} from './ShopConnection';
import { readZibboCategories } from './zibboCategories';

class ShopConnectorError extends CodedError {
  override name = 'ShopConnectorError';
}

// The server reaches for the outside site meanwhile.
const SITE_TIMEOUT_MS = 60_000;
/**
 * Feeds get more time than the one minute of a site: two minutes for a preview, five for an
 * import.
 */
const PREVIEW_TIMEOUT_MS = 120_000;
const IMPORT_TIMEOUT_MS = 300_000;
/**
 * Counted from the end of a file's name, so that its extension survives the cut.
 */
const MAX_NAME_LENGTH = 120;

/**
 * Both clients share the error class and the unwrapping. Paths of api are relative to its root,
 * while catalogue has none, as the categories lie outside the connectors.
 */
const service = { ...MARKET_SERVICE, Failed: ShopConnectorError, unwrap: unwrapEnvelope };

const api = createCodedApi({ ...service, root: 'shop-connectors/' });
const catalogue = createCodedApi(service);

/** A file to start from, with a column for each field. */
export const feedTemplateUrl = `${StoreBaseUrl}shop-connectors/feed/template.csv`;

/**
 * Accepts other schemes than https too, and needs the two slashes: 'localhost:8080' has none and
 * so counts as an address without a scheme.
 */
const SCHEME = /^[a-z][a-z\d+.-]*:\/\//i;

export function normalizeSiteUrl(typed: string): string {
  const url = typed.trim();
  return url === '' || SCHEME.test(url) ? url : `https://${url}`;
}

interface WooKeys {
  url: string;
  consumerKey: string;
  consumerSecret: string;
}

interface PrestaKeys {
  url: string;
  apiKey: string;
}

interface WithOrders {
  /** Whether orders are created on the seller's site too. */
  ordersEnabled: boolean;
}

/**
 * The two kinds are told apart by the presence of url, so a file source must not carry that key.
 */
export type FeedSource = { url: string } | { file: { uri: string; name: string; type: string } };
/**
 * Used in two directions: for a feed, from our field to the file's column; for categories, from
 * the site's name to our id. Null means no column in the first and the server's choice in the
 * second.
 */
export type Mapping = Record<string, string | null>;

const MULTIPART = { 'Content-Type': 'multipart/form-data' };

/** A file goes as a form, whose other parts are texts. */
async function feedBody(source: FeedSource, mapping?: Mapping, currency?: string) {
  if ('url' in source) return { body: { ...source, mapping, currency }, headers: {} };
  const { uri, name, type } = source.file;
  // A name of 130 characters loses its first 10. A file without a name is sent as catalog.csv.
  const safeName = sanitizeUploadFilename(name || 'catalog.csv').slice(-MAX_NAME_LENGTH);
  const body = await transfer.createForm({
    file: { uri, name: safeName, type: type || 'application/octet-stream' },
    ...(mapping && { mapping: JSON.stringify(mapping) }),
    ...(currency && { currency }),
  });
  return { body, headers: MULTIPART };
}

const site = { timeoutMs: SITE_TIMEOUT_MS };

export const hostOf = (url = '') =>
  normalizeSiteUrl(url)
    .split('/')[2]
    ?.toLowerCase()
    .replace(/^www\./, '');

type Platform = 'WOOCOMMERCE' | 'PRESTASHOP';

/** What filled each store when it was last looked at, so that nothing of it passes for what was just connected. */
const lastSeen = createAccountStore(() => new Map<string, readonly ShopConnection[]>());

/** A site is connected once at most. */
const findSite = (connections: readonly ShopConnection[], platform: Platform, url: string) =>
  connections.find(
    ({ type, status, siteUrl, siteHost }) =>
      type === platform && status !== 'DISCONNECTED' && hostOf(siteHost ?? siteUrl) === hostOf(url),
  );

/**
 * Common path of both platforms. The host is part of the key given to sendOnce, so
 * 'Atelier.example/' and 'atelier.example' count as the same attempt.
 */
function connectSite(storeId: Id, platform: Platform, keys: (WooKeys | PrestaKeys) & WithOrders) {
  // Must be taken before the request: the check below calls store(), which overwrites lastSeen.
  const older = findSite(lastSeen.get().get(String(storeId)) ?? [], platform, keys.url);
  return sendOnce(
    ['outside shop', storeId, platform, hostOf(keys.url)],
    // The keys must not be remembered.
    keys.ordersEnabled,
    () =>
      api.post(apiPath`stores/${storeId}/${platform.toLowerCase()}`, keys, { ...site, read: normConnection }),
    async () => {
      // Finding the site proves something only if it wasn't there before. The same id as the older
      // connection, or no connection at all, gives undefined; a new id is taken as the result of
      // this request.
      const found = findSite((await ShopConnectors.store(storeId)).connections, platform, keys.url);
      return found?.id === older?.id ? undefined : found;
    },
  );
}

/** Brings the catalogue of an outside shop into a store. Its keys are sent, and never kept. */
export const ShopConnectors = {
  async store(storeId?: Id) {
    // Stops before any request when the id is missing, zero, negative or not a number; NaN > 0 is
    // false, so 'abc' is refused too.
    if (!storeId || !(Number(storeId) > 0)) throw new ShopConnectorError('STORE_NOT_FOUND');
    const store = await api.get(apiPath`stores/${storeId}`, { read: readStoreConnectors });
    // The baseline that connectSite compares with. Without this line a site that was connected
    // earlier would pass for a new one.
    lastSeen.get().set(String(storeId), store.connections);
    return store;
  },
  testWoo: (storeId: Id, keys: WooKeys) =>
    api.post(apiPath`stores/${storeId}/woocommerce/test`, keys, { ...site, read: readTestResult }),
  connectWoo: (storeId: Id, keys: WooKeys & WithOrders) => connectSite(storeId, 'WOOCOMMERCE', keys),
  testPresta: (storeId: Id, keys: PrestaKeys) =>
    api.post(apiPath`stores/${storeId}/prestashop/test`, keys, { ...site, read: readTestResult }),
  connectPresta: (storeId: Id, keys: PrestaKeys & WithOrders) => connectSite(storeId, 'PRESTASHOP', keys),

  // Sends no mapping; the answer proposes one, which can be changed and then given to importFeed.
  async previewFeed(storeId: Id, source: FeedSource) {
    const { body, headers } = await feedBody(source);
    const options = { headers, timeoutMs: PREVIEW_TIMEOUT_MS, read: readFeedPreview };
    return api.post(apiPath`stores/${storeId}/feed/preview`, body, options);
  },
  async importFeed(storeId: Id, source: FeedSource, mapping: Mapping, currency?: string) {
    const { body, headers } = await feedBody(source, mapping, currency);
    const options = { headers, timeoutMs: IMPORT_TIMEOUT_MS, read: readImportResult };
    return api.post(apiPath`stores/${storeId}/feed`, body, options);
  },

  /** With what is `known` of it, its newest version, to be changed. */
  connection: (id: Id, known?: ConnectionDetail) =>
    api.get(apiPath`connections/${id}`, { read: readNewest(known, readConnectionDetail) }),
  /** By the site's category: the id of ours, or null to let the server choose. */
  saveCategories: (id: Id, map: Mapping) =>
    answerOr(
      answerOrRepeat(['shop categories', id], () =>
        api.put(apiPath`connections/${id}/categories`, { map }, { read: readConnectionDetail }),
      ),
      async () => {
        // Compares only the categories that were sent, so changes to others don't matter. Sending
        // { Lights: null } counts as saved once Lights is automatic. An empty map counts as saved
        // at once.
        const now = await ShopConnectors.connection(id);
        const isSaved = Object.entries(map).every(([sent, match]) =>
          now.categories.some((category) => category.name === sent && storedMatch(category) === match),
        );
        return isSaved ? now : undefined;
      },
    ),
  // Makes no second look at the server here, unlike update; a sync seen afterwards could be
  // somebody else's.
  sync: (id: Id) => api.post(apiPath`connections/${id}/sync`, {}, { read: normConnection }),
  update: (id: Id, changes: { status: 'PAUSED' | 'ACTIVE' }) =>
    answerOr(
      answerOrRepeat(['shop status', id], () =>
        api.patch(apiPath`connections/${id}`, changes, { read: normConnection }),
      ),
      async () => {
        // The status alone is proof enough, as it makes no difference who paused or resumed the
        // connection.
        const { connection } = await ShopConnectors.connection(id);
        return connection.status === changes.status ? connection : undefined;
      },
    ),
  disconnect: (id: Id) => api.post(apiPath`connections/${id}/disconnect`, {}, { read: readDisconnected }),
  /** Ours, to match those of a site to. */
  zibboCategories: () => catalogue.get('category', { read: readZibboCategories }),
};
