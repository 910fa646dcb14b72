/*
 * Connects stores to outside shops and product feeds and imports their products. A shop is opened
 * with a key, saved as a connection and synced after a short delay; a feed is previewed, mapped
 * column by column and imported within the request. Both paths end in the same import step, which
 * writes a log entry and the latest results onto the connection. Connections are shared state that
 * routes change in place, and a disconnected one stays in the list with a status that shuts it off
 * from syncs and edits.
 */
import { groupBy } from 'es-toolkit';

import type { ShopConnection } from '@/seller/connectors/ShopConnection';

import type { Fields } from '../../kit/fields.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { createIds, createState, later } from '../../kit/state.ts';
import { ago, fromNow, now } from '../../kit/time.ts';
import type { Wire } from '../../kit/Wire.ts';
import {
  FEED_TEMPLATE,
  proposedMapping,
  readFeedAt,
  readFeedFile,
  siteOf,
} from '../../world/market/feeds.ts';
import {
  categoryFor,
  type CategoryMatches,
  type FailedProduct,
  hideImported,
  importedThrough,
  importRows,
} from '../../world/market/imports.ts';
import { type FeedRow, productsOfShop, shopAt } from '../../world/market/outsideShops.ts';
import { getStore } from '../../world/market/stores.ts';
import { mayIn } from '../../world/market/storeTeams.ts';
import type { Member } from '../../world/members.ts';

/**
 * Milliseconds between the start of a sync and its import, during which the connection shows as
 * syncing.
 */
const SYNC_MS = 500;

interface Log {
  id: number;
  kind: 'FULL' | 'STOCK' | 'ORDERS' | 'IMPORT';
  status: 'OK' | 'PARTIAL';
  startedAt: string;
  stats?: object;
  code?: string;
}

/**
 * Adds what is kept beside the public record. The product count is left out because recordOf
 * counts it anew each time, so it can't go stale.
 */
interface Connection extends Omit<Wire<ShopConnection>, 'productCount'> {
  logs: Log[];
  orders: object[];
  productErrors: FailedProduct[];
  matches: CategoryMatches;
}

const nextConnectionId = createIds(1);
const nextLogId = createIds(1);

/** Terra Ceramics has an outside shop of its own, where one product lacks a price. */
const connections = createState((): Connection[] => {
  // One object serves both the connection and its latest log entry, since both describe the same
  // run. An import shares its stats in the same way.
  const stats = { total: 3, created: 0, updated: 2, hidden: 0, errors: 1, skipped: 0 };
  return [
    {
      id: nextConnectionId(),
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
      stats,
      matches: {},
      logs: [
        {
          id: nextLogId(),
          kind: 'FULL',
          status: 'PARTIAL',
          startedAt: ago({ hours: 2 }),
          stats,
          code: 'PRODUCT_INVALID',
        },
        { id: nextLogId(), kind: 'ORDERS', status: 'OK', startedAt: ago({ hours: 3 }) },
      ],
      orders: [
        {
          id: 1,
          orderId: 9104,
          status: 'SHIPPED',
          placedAt: ago({ days: 2 }),
          externalOrderNumber: '2207',
          carrier: 'DHL',
          trackingNumber: 'JD0146',
          trackingUrl: 'https://parcels.example/JD0146',
        },
        {
          id: 2,
          orderId: 9077,
          status: 'FAILED',
          createdAt: ago({ days: 5 }),
          error: 'The shop was closed.',
        },
      ],
      productErrors: [
        {
          id: '590',
          name: 'Vase that has no price yet',
          code: 'PRODUCT_INVALID',
          message: 'PRODUCT_INVALID',
        },
      ],
    },
  ];
});

/**
 * Takes out the bulky parts so that lists stay short. The matches are never sent as such; the
 * details show only the category each one leads to.
 */
const recordOf = ({ logs, orders, productErrors, matches, ...connection }: Connection) => ({
  ...connection,
  productCount: importedThrough(connection.id).length,
});

function detailOf(connection: Connection) {
  // `auto` below is true for a category with no match or with a null one, meaning that no one
  // chose it by hand.
  const { logs, orders, productErrors, matches } = connection;
  // Products with an empty site category form a group without a name, which the filter below
  // drops.
  const byCategory = groupBy(importedThrough(connection.id), ({ siteCategory }) => siteCategory);
  return {
    connection: recordOf(connection),
    logs,
    orders,
    productErrors,
    categories: Object.entries(byCategory)
      .filter(([name]) => name)
      .map(([name, products]) => ({
        name,
        count: products.length,
        categoryId: categoryFor(name, matches).id,
        auto: !matches[name],
      })),
  };
}

/**
 * Tests the right directly, so the refusal carries the code NOT_STORE_MANAGER. Works for ids from
 * a path, which are text, and for stored numbers.
 */
function storeOf(me: Member, id: number | string) {
  const store = getStore(id);
  return mayIn(me.id, store, 'products') ? store : refuse(403, 'NOT_STORE_MANAGER');
}

/**
 * Checks in turn that the connection exists, that the member may manage its store and that it
 * isn't disconnected. Routes that go through here therefore can't bring a disconnected one back.
 */
function connectionOf(me: Member, id: string): Connection {
  const connection = found(
    connections().find((held) => held.id === Number(id)),
    'CONNECTION_NOT_FOUND',
  );
  storeOf(me, connection.storeId);
  return connection.status === 'DISCONNECTED' ? refuse(409, 'CONNECTION_DISCONNECTED') : connection;
}

/** Reads a source into the store, and writes down what came of it. */
function bringIn(connection: Connection, kind: Log['kind'], origin: string, rows: FeedRow[]) {
  // The default applies only to an undefined currency, as when a feed was imported without one.
  const { id, storeId, currency = 'EUR', matches } = connection;
  const { stats, failed } = importRows(rows, { connectionId: id, storeId, origin, currency, matches });
  // One failed product is enough for PARTIAL. The log then takes the code of the first failure,
  // and has none when all went well.
  const status = failed.length > 0 ? 'PARTIAL' : 'OK';
  const code = failed[0]?.code;
  // Added at the front, so the newest run stays first.
  connection.logs.unshift({ id: nextLogId(), kind, status, startedAt: now(), stats, code });
  // This is where a sync ends, by clearing `syncing`. The failures replace those of the run
  // before, so a product mended since then disappears from the list.
  Object.assign(connection, {
    stats,
    productErrors: failed,
    syncing: false,
    lastSyncAt: now(),
    lastSyncStatus: status,
  });
  return stats;
}

function startSync(connection: Connection) {
  const { siteHost = '' } = connection;
  // Set before the delay, so the answer already shows the sync and a second request in the
  // meantime gets SYNC_RUNNING.
  connection.syncing = true;
  later(SYNC_MS, () => {
    // The status is read when the timer fires, as the member may have disconnected since. Without
    // this test the import would run after the products had been hidden. Pausing doesn't stop a
    // run that has begun.
    if (connection.status !== 'DISCONNECTED') bringIn(connection, 'FULL', siteHost, productsOfShop(siteHost));
  });
}

/**
 * The given fields are spread last and replace the defaults. The lists and the matches are new for
 * each connection, so no two share them.
 */
function addConnection(storeId: number, fields: Partial<Connection>): Connection {
  const connection: Connection = {
    id: nextConnectionId(),
    storeId,
    type: 'FEED_URL',
    status: 'ACTIVE',
    ordersEnabled: false,
    syncIntervalHours: 0,
    syncing: false,
    logs: [],
    orders: [],
    productErrors: [],
    matches: {},
    ...fields,
  };
  connections().push(connection);
  return connection;
}

/**
 * `path` is the part of the route, `key` the form field that holds the shop's key, and `missing`
 * the refusal when the address belongs to another kind of shop.
 */
const PLATFORMS = [
  { type: 'WOOCOMMERCE', path: 'woocommerce', key: 'consumerKey', missing: 'NOT_WOOCOMMERCE' },
  { type: 'PRESTASHOP', path: 'prestashop', key: 'apiKey', missing: 'NOT_PRESTASHOP' },
] as const;

// Registers the same pair of routes for each platform, one to test a shop and one to connect it,
// so both open it by the same rules.
for (const { type, path, key: keyName, missing } of PLATFORMS) {
  /** The shop at the address, once the key has opened it. */
  const openShop = (body: Fields) => {
    const { host } = siteOf(body.text('url'));
    // The refusals go from the address to the platform to the key, so a wrong key is reported only
    // for a shop of the right type.
    const shop = shopAt(host) ?? refuse(400, 'SITE_UNREACHABLE');
    if (shop.type !== type) refuse(400, missing);
    const key = body.text(keyName);
    // The shop's table gives the right that a key carries, and only 'write' lets orders be sent.
    const right = shop.keys[key] ?? refuse(400, 'INVALID_CREDENTIALS');
    // Only the key's last four characters are kept as a hint: 'abcd7f3a' becomes '…7f3a'.
    return { shop, canWriteOrders: right === 'write', credentialHint: `…${key.slice(-4)}` };
  };

  market.post(`shop-connectors/stores/:id/${path}/test`, ({ me, params, body }) => {
    storeOf(me, params.id);
    // Opens the shop just as connecting does but saves nothing. A key without the write right
    // still passes, with warnings.
    const { shop, canWriteOrders } = openShop(body);
    return {
      data: {
        ok: true,
        shopName: shop.name,
        platformVersion: shop.version,
        currency: shop.currency,
        productCount: shop.products.length,
        canWriteOrders,
        warnings: canWriteOrders ? [] : ['NO_WRITE_PERMISSION', 'MISSING_READ:taxes,,carriers'],
      },
    };
  });

  market.post(`shop-connectors/stores/:id/${path}`, ({ me, params, body }) => {
    const store = storeOf(me, params.id);
    const { shop, canWriteOrders, credentialHint } = openShop(body);
    const ordersEnabled = body.flag('ordersEnabled');
    // A key that can only read is enough as long as orders stay off.
    if (ordersEnabled && !canWriteOrders) refuse(400, 'MISSING_WRITE_PERMISSION');
    // Looks at the connections of all stores, so a shop can feed only one at a time. Disconnected
    // ones don't count, which lets it be connected again.
    if (connections().some(({ siteHost, status }) => siteHost === shop.host && status !== 'DISCONNECTED'))
      refuse(409, 'ALREADY_CONNECTED');
    const connection = addConnection(store.id, {
      type,
      siteUrl: `https://${shop.host}`,
      siteHost: shop.host,
      shopName: shop.name,
      platformVersion: shop.version,
      currency: shop.currency,
      credentialHint,
      ordersEnabled,
      syncIntervalHours: 6,
      nextSyncAt: fromNow({ hours: 6 }),
    });
    // Started before the answer is built, so the record already says `syncing: true`.
    startSync(connection);
    return { data: recordOf(connection) };
  });
}

const feedOf = (body: Fields) => {
  // An uploaded file wins over an address when the form has both.
  const file = body.optional.file('file');
  return file ? readFeedFile(file) : readFeedAt(body.text('url'));
};

market.post('shop-connectors/stores/:id/feed/preview', async ({ me, params, body }) => {
  storeOf(me, params.id);
  // Nothing is saved here. The sample stops at 20 rows while the total counts all: a feed of 300
  // gives 20 and 300.
  const { format, headers, rows } = await feedOf(body);
  return {
    data: {
      format,
      headers,
      sample: rows.slice(0, 20),
      total: rows.length,
      mapping: proposedMapping(headers),
      warnings: headers.includes('currency') ? [] : ['CURRENCY_UNKNOWN'],
    },
  };
});

/** A form carries the mapping as text. */
function mappingOf({ raw }: Fields): Record<string, string | null> {
  // Text is parsed, and a mapping that already is an object is taken as it is.
  const mapping: unknown = typeof raw.mapping === 'string' ? JSON.parse(raw.mapping) : raw.mapping;
  return mapping as Record<string, string | null>;
}

market.post('shop-connectors/stores/:id/feed', async ({ me, params, body }) => {
  const store = storeOf(me, params.id);
  const { rows } = await feedOf(body);
  const mapping = mappingOf(body);
  // A null or empty column counts as unmapped. Other fields may stay unmapped and are then left
  // out of the rows.
  if (!mapping.id || !mapping.title || !mapping.price) refuse(400, 'MAPPING_REQUIRED');
  // Renames each row's columns to the fields of the import. With title mapped to 'Name' and price
  // to 'Cost', a row of Name 'Vase' and Cost '12' becomes title 'Vase' and price '12'.
  const matched = rows.map((row) =>
    Object.fromEntries(
      Object.entries(mapping).flatMap(([field, column]) => {
        // Empty values are dropped along with unmapped columns, so the import sees a missing field
        // and not an empty text.
        const value = column && row[column];
        return value ? [[field, value]] : [];
      }),
    ),
  );

  const file = body.optional.file('file');
  const source = file
    ? ({ type: 'FEED_FILE', shopName: file.name } as const)
    : ({ type: 'FEED_URL', siteHost: siteOf(body.text('url')).host, syncIntervalHours: 24 } as const);
  // A file of the same name in the same store counts as a new edition of the earlier one and
  // reuses its connection, with its id and category matches. A feed by address never matches here
  // and gets a new connection.
  const same = connections().find(
    ({ storeId, type, shopName }) =>
      file && storeId === store.id && type === 'FEED_FILE' && shopName === file.name,
  );
  const connection = same ?? addConnection(store.id, source);
  // Also revives a file connection that was paused or disconnected. The currency is set anew on
  // each import, even to undefined, and then EUR applies.
  Object.assign(connection, { status: 'ACTIVE', currency: body.optional.text('currency') });
  // Runs at once and not after the delay of a sync, because the answer carries the stats.
  const stats = bringIn(connection, 'IMPORT', file ? 'file' : (connection.siteHost ?? ''), matched);
  return { data: { connection: recordOf(connection), stats } };
});

market.open.get(
  'shop-connectors/feed/template.csv',
  () =>
    new Response(FEED_TEMPLATE, {
      headers: {
        'Content-Type': 'text/csv; charset=utf-8',
        'Content-Disposition': 'attachment; filename="template.csv"',
      },
    }),
);

market.get('shop-connectors/stores/:id', ({ me, params }) => {
  // The list below doesn't filter by status, so disconnected connections appear in it as well.
  const store = storeOf(me, params.id);
  return {
    data: {
      storeId: store.id,
      connections: connections()
        .filter(({ storeId }) => storeId === store.id)
        .map(recordOf),
      shopify: { connected: false },
      limits: { maxProducts: 5000, maxFeedMb: 20 },
    },
  };
});

market.get('shop-connectors/connections/:id', ({ me, params }) => ({
  data: detailOf(connectionOf(me, params.id)),
}));

market.put('shop-connectors/connections/:id/categories', ({ me, params, body }) => {
  const connection = connectionOf(me, params.id);
  const { raw } = body.record('map');
  // Names missing from the map keep their earlier match. Null has to be kept apart, as
  // Number(null) would turn it into category 0.
  for (const [name, id] of Object.entries(raw)) connection.matches[name] = id === null ? null : Number(id);
  // Applies the new matches to products already imported, which would otherwise keep their old
  // category for now. The category and its id are set together so that they agree.
  for (const { listing, siteCategory } of importedThrough(connection.id)) {
    const category = categoryFor(siteCategory, connection.matches);
    Object.assign(listing, { category, categoryId: category.id });
  }
  return { data: detailOf(connection) };
});

market.post('shop-connectors/connections/:id/sync', ({ me, params }) => {
  const connection = connectionOf(me, params.id);
  if (connection.syncing) refuse(409, 'SYNC_RUNNING');
  startSync(connection);
  return { data: recordOf(connection) };
});

market.patch('shop-connectors/connections/:id', ({ me, params, body }) => {
  const connection = connectionOf(me, params.id);
  // Only these two can be set here. Disconnecting has a route of its own because it also hides the
  // products.
  connection.status = body.oneOf('status', ['PAUSED', 'ACTIVE']);
  return { data: recordOf(connection) };
});

market.post('shop-connectors/connections/:id/disconnect', ({ me, params }) => {
  const connection = connectionOf(me, params.id);
  // The connection is marked and not removed, so its logs stay. The status also stops a sync that
  // is still waiting for its timer.
  connection.status = 'DISCONNECTED';
  return { data: { ok: true, hidden: hideImported(connection.id) } };
});
