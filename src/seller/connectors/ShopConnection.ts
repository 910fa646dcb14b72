/*
 * Turns raw answers about outside shops into typed values, one reader for each kind of answer. The
 * readers are handed to the requests in ShopConnectors, and the exported result types are derived
 * from what they return, so a change to a reader changes its type as well. normConnection is the
 * base: the store's list, the detail and the import result pass their connections through it.
 * Items that need an id or a name give undefined without one, while other missing fields become a
 * default or stay undefined. Nothing is kept between calls.
 */
import {
  isRecord,
  readBoolean,
  readId,
  readIfRecord,
  readList,
  readNumber,
  readNumbers,
  readRecord,
  readText,
} from '@/lib/read';

/** What a column of a seller's file can be matched to. */
const FEED_FIELDS = `id title description price sale_price currency stock availability image additional_images
   category brand ean sku weight item_group_id color size condition link`.split(/\s+/);

/**
 * Matters just when the server lists no fields of its own; readFeedPreview then marks these as
 * required.
 */
const REQUIRED_FEED_FIELDS = ['id', 'title', 'price'];

/** The largest file that a store takes, unless the server says otherwise. */
export const MAX_FEED_MB = 20;

/** An outside shop, or a feed of products, that fills a store. */
export interface ShopConnection {
  id: string;
  storeId: string;
  /** "WOOCOMMERCE", "PRESTASHOP", "FEED_URL" or "FEED_FILE". */
  type: string;
  /** "ACTIVE", "PAUSED", "ERROR" or "DISCONNECTED". */
  status: string;
  siteUrl?: string;
  /**
   * Preferred over siteUrl when a connection is looked up by its address.
   */
  siteHost?: string;
  shopName?: string;
  platformVersion?: string;
  currency?: string;
  country?: string;
  /** The end of the key, which never comes back whole. */
  credentialHint?: string;
  ordersEnabled: boolean;
  /**
   * Zero where the server gives no interval.
   */
  syncIntervalHours: number;
  syncing: boolean;
  lastSyncAt?: string;
  nextSyncAt?: string;
  lastSyncStatus?: string;
  lastError?: { code?: string; message?: string };
  stats?: SyncStats;
  productCount: number;
}

export type SyncStats = ReturnType<typeof readStats>;

/**
 * One list of counters serves connections, log entries and import results; a name added here also
 * enters SyncStats.
 */
const readStats = (value: unknown) =>
  readNumbers(value, ['total', 'created', 'updated', 'hidden', 'errors', 'skipped']);

/**
 * Takes a record that was already read. A connection nests the result under lastError, while logs
 * and products with errors spread it, so that code and message stand beside their id.
 */
const readError = ({ code, message }: Record<string, unknown>) => ({
  code: readText(code),
  message: readText(message),
});

/**
 * The id is the one field it insists on. A record with nothing else still gives a connection, of
 * type FEED_URL, with status ACTIVE, no products and orders switched off.
 */
export function normConnection(value: unknown): ShopConnection | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    id,
    storeId: readId(raw.storeId) ?? '',
    type: readText(raw.type) ?? 'FEED_URL',
    status: readText(raw.status) ?? 'ACTIVE',
    siteUrl: readText(raw.siteUrl),
    siteHost: readText(raw.siteHost),
    shopName: readText(raw.shopName),
    platformVersion: readId(raw.platformVersion),
    currency: readText(raw.currency),
    country: readText(raw.country),
    credentialHint: readText(raw.credentialHint),
    ordersEnabled: Boolean(raw.ordersEnabled),
    syncIntervalHours: readNumber(raw.syncIntervalHours) ?? 0,
    syncing: Boolean(raw.syncing),
    lastSyncAt: readText(raw.lastSyncAt),
    nextSyncAt: readText(raw.nextSyncAt),
    lastSyncStatus: readText(raw.lastSyncStatus),
    lastError: readIfRecord(raw.lastError, readError),
    stats: readIfRecord(raw.stats, readStats),
    productCount: readNumber(raw.productCount) ?? 0,
  };
}

/**
 * Undefined comes back only when the answer as a whole is no record. If just the shopify or limits
 * part is missing, the shop counts as not connected and the limit is MAX_FEED_MB.
 */
export function readStoreConnectors(value: unknown) {
  if (!isRecord(value)) return undefined;
  const [shopify, limits] = [readRecord(value.shopify), readRecord(value.limits)];
  return {
    connections: readList(value.connections, normConnection),
    shopify: {
      connected: shopify.connected === true,
      shop: readText(shopify.shop),
      lastSyncAt: readText(shopify.lastSyncAt),
      lastSyncError: readText(shopify.lastSyncError),
    },
    maxFeedMb: readNumber(limits.maxFeedMb) ?? MAX_FEED_MB,
  };
}

/**
 * An entry without an id gives undefined, whatever else it holds; missing kind and status become
 * empty texts.
 */
const readLog = (value: unknown) => {
  const raw = readRecord(value);
  const id = readId(raw.id);
  return id
    ? {
        id,
        ...readError(raw),
        kind: readText(raw.kind) ?? '',
        status: readText(raw.status) ?? '',
        startedAt: readText(raw.startedAt),
        stats: readIfRecord(raw.stats, readStats),
      }
    : undefined;
};

const readProductError = (value: unknown) => {
  const raw = readRecord(value);
  const id = readId(raw.id);
  return id ? { id, ...readError(raw), name: readText(raw.name) ?? '' } : undefined;
};

/**
 * Two fields have a second source: the date falls back from placedAt to createdAt, and the outside
 * order from its number to its id. The order's own id and orderId are kept apart.
 */
const readSiteOrder = (value: unknown) => {
  const raw = readRecord(value);
  const id = readId(raw.id);
  return id
    ? {
        id,
        orderId: readId(raw.orderId),
        status: readText(raw.status) ?? '',
        placedAt: readText(raw.placedAt) ?? readText(raw.createdAt),
        externalOrder: readId(raw.externalOrderNumber) ?? readId(raw.externalOrderId),
        carrier: readText(raw.carrier),
        trackingNumber: readText(raw.trackingNumber),
        trackingUrl: readText(raw.trackingUrl),
        error: readText(raw.error),
      }
    : undefined;
};

/**
 * The name serves as the key, since the site's category has no id here; saveCategories sends and
 * compares by it. Where auto is set, storedMatch ignores categoryId: with '7' and auto it gives
 * null, with '7' alone it gives '7'.
 */
const readSiteCategory = (value: unknown) => {
  const { name, count, categoryId, auto } = readRecord(value);
  const text = readText(name);
  return text
    ? { name: text, count: readNumber(count) ?? 0, categoryId: readId(categoryId), auto: Boolean(auto) }
    : undefined;
};

type SiteCategory = NonNullable<ReturnType<typeof readSiteCategory>>;

/** Which of our categories its products go to. Null where the server chooses. */
export const storedMatch = ({ categoryId, auto }: SiteCategory) => (auto ? null : (categoryId ?? null));

/**
 * Depends on the connection inside: if that has no id the whole detail is undefined, even when
 * logs or orders came along.
 */
export function readConnectionDetail(value: unknown) {
  const raw = readRecord(value);
  const connection = normConnection(raw.connection);
  return (
    connection && {
      connection,
      logs: readList(raw.logs, readLog),
      productErrors: readList(raw.productErrors, readProductError),
      orders: readList(raw.orders, readSiteOrder),
      categories: readList(raw.categories, readSiteCategory),
    }
  );
}

export type ConnectionDetail = NonNullable<ReturnType<typeof readConnectionDetail>>;

/**
 * An answer that leaves out ok counts as a success. An explicit false stays false, because ??
 * replaces just null and undefined.
 */
export function readTestResult(value: unknown) {
  if (!isRecord(value)) return undefined;
  return {
    ok: readBoolean(value.ok) ?? true,
    shopName: readText(value.shopName),
    platformVersion: readId(value.platformVersion),
    currency: readText(value.currency),
    productCount: readNumber(value.productCount),
    canWriteOrders: Boolean(value.canWriteOrders),
    warnings: readList(value.warnings, readText),
  };
}

export type ConnectorTestResult = NonNullable<ReturnType<typeof readTestResult>>;

/**
 * Renames required to isRequired, so that fields from the server have the same shape as the
 * fallback in readFeedPreview.
 */
const readField = (value: unknown) => {
  const { key, required } = readRecord(value);
  const name = readText(key);
  return name ? { key: name, isRequired: Boolean(required) } : undefined;
};

/**
 * Caps the rows kept from a sample, however many the server sends.
 */
const SAMPLE_ROWS = 10;

/**
 * The mapping gets an entry for each of FEED_FIELDS, and proposals for other names are dropped. A
 * proposal of { price: 'cost' } gives 'cost' for price and null for the rest. The fields come from
 * the server if it lists at least one, otherwise from FEED_FIELDS.
 */
export function readFeedPreview(value: unknown) {
  if (!isRecord(value)) return undefined;
  const proposed = readRecord(value.mapping);
  const fields = readList(value.fields, readField);
  return {
    format: readText(value.format) ?? 'CSV',
    headers: readList(value.headers, readId),
    sample: readList(value.sample, readRecord).slice(0, SAMPLE_ROWS),
    total: readNumber(value.total) ?? 0,
    /** The column of each field, or null where none is used. */
    mapping: Object.fromEntries(FEED_FIELDS.map((field) => [field, readText(proposed[field]) ?? null])),
    /** Those that the columns can be matched to. */
    fields:
      fields.length > 0
        ? fields
        : FEED_FIELDS.map((key) => ({ key, isRequired: REQUIRED_FEED_FIELDS.includes(key) })),
    warnings: readList(value.warnings, readText),
  };
}

export type FeedPreview = NonNullable<ReturnType<typeof readFeedPreview>>;

/**
 * Needs a connection with an id, while the stats may be missing.
 */
export function readImportResult(value: unknown) {
  const raw = readRecord(value);
  const connection = normConnection(raw.connection);
  return connection && { connection, stats: readIfRecord(raw.stats, readStats) };
}

/**
 * As in a test result, a missing ok counts as true; a missing count of hidden products becomes 0.
 */
export function readDisconnected(value: unknown) {
  if (!isRecord(value)) return undefined;
  return { ok: readBoolean(value.ok) ?? true, hidden: readNumber(value.hidden) ?? 0 };
}
