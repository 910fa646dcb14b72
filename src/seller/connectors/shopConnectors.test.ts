/*
 * Checks the calls for outside shops against a sandbox in place of the service, along with the
 * words made from its codes. Most of the cases that change something spoil a request or its answer
 * first, then look at what the caller is told. Two mistakes matter there: reporting a failure for
 * something that was done, and taking an older or foreign connection for the one just asked for.
 * Tests that call the service sign in first.
 */
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { codeText, connectionState, errorText, fmtDate } from './connectorStatus';
import { newFeeds } from './newFeeds';
import { normConnection, storedMatch } from './ShopConnection';
import { normalizeSiteUrl, ShopConnectors } from './ShopConnectors';
import { shopConnectorsText } from './shopConnectorsText';
import { readZibboCategories } from './zibboCategories';

const sandbox = setUpSandbox();
/**
 * The start of the paths for connecting a site; the platform is added behind it.
 */
const SITES = 'POST shop-connectors/stores/:id';
const t = (key: string) => shopConnectorsText('en', key);
/**
 * Gives the words a seller would read for a failure. A call that succeeds gives an empty text, so
 * a test that expects a message fails then.
 */
const failureOf = (call: Promise<unknown>) =>
  call.then(
    () => '',
    (error: unknown) => errorText(t, error),
  );

// The rows show what wins: syncing goes before paused, paused before the error of the last sync,
// and a connection with none of these reads as connected.
test.each([
  [{ syncing: true, status: 'PAUSED' }, 'Syncing…'],
  [{ status: 'PAUSED', lastSyncStatus: 'ERROR' }, 'Paused'],
  [{ lastSyncStatus: 'ERROR' }, 'Error'],
  [{}, 'Connected'],
])('a connection with %j reads "%s"', (fields, label) => {
  const connection = normConnection({ id: 1, ...fields });
  expect(connection && connectionState(t, connection).label).toBe(label);
});

// An unknown code whose message is only the code again gets the general text, while a message in
// real words is passed on. A date that is missing or cannot be read becomes a dash.
it('never shows a code in place of words', () => {
  expect(codeText(t, 'TIMEOUT')).toMatch(/^The site took too long/);
  expect(codeText(t, 'NEW_CODE', 'NEW_CODE')).toBe(t('errGeneric'));
  expect(codeText(t, 'NEW_CODE', 'Ask your host.')).toBe('Ask your host.');
  expect([undefined, 'soon'].map((date) => fmtDate(date, 'en'))).toEqual(['—', '—']);
});

it("tells a store's connections, and why they cannot be told", async () => {
  await signInAs(sandbox, 'sofia');
  expect(await ShopConnectors.store('1')).toMatchObject({
    connections: [{ shopName: 'Terra Studio', stats: { errors: 1 } }],
    maxFeedMb: 20,
  });
  expect(await failureOf(ShopConnectors.store('999'))).toBe('Store not found.');
  expect(await failureOf(ShopConnectors.store(undefined))).toBe('Store not found.');
  // The two are those for stores 1 and 999: without a store id the call fails before anything is
  // sent.
  expect(await sandbox.requests('GET shop-connectors/*')).toHaveLength(2);
  await sandbox.fail('GET shop-connectors/stores/:id', { status: 503 });
  expect(await failureOf(ShopConnectors.store('1'))).toBe(t('offline'));
});

// Both changes have to come out right although the first two answers to each are spoiled.
it.each([
  ['the answers get lost', 'lose'],
  ['the service says no more than that it is done', 'shorten'],
] as const)('pauses a shop and keeps its categories although %s', async (_what, spoil) => {
  await signInAs(sandbox, 'sofia');
  const { connections } = await ShopConnectors.store('1');
  const id = connections[0]?.id ?? '';
  const [ours] = await ShopConnectors.zibboCategories();
  const { categories: before } = await ShopConnectors.connection(id);
  // Every category of the shop is matched to the same one of the marketplace, so a single id is
  // expected below.
  const map = Object.fromEntries(before.map(({ name }) => [name, ours?.id ?? null]));
  await sandbox[spoil]('PATCH shop-connectors/connections/:id', { times: 2 });
  await sandbox[spoil]('PUT shop-connectors/connections/:id/categories', { times: 2 });
  expect(await ShopConnectors.update(id, { status: 'PAUSED' })).toMatchObject({ status: 'PAUSED' });
  const { categories } = await ShopConnectors.saveCategories(id, map);
  // As sets, the order and number of categories do not matter, but one stray match or an empty
  // list would fail.
  expect(new Set(categories.map(storedMatch))).toEqual(new Set([ours?.id]));
});

// Both tries to save are dropped, and the connection that can still be read comes without
// categories. That proves nothing about the save, so it has to be rejected.
it('calls no categories kept where a look that lacks them is all there is', async () => {
  await signInAs(sandbox, 'sofia');
  const { connections } = await ShopConnectors.store('1');
  const [connection] = connections;
  const id = connection?.id ?? '';
  await sandbox.drop('PUT shop-connectors/connections/:id/categories', { times: 2 });
  await sandbox.answer('GET shop-connectors/connections/:id', { data: { connection } });
  await expect(ShopConnectors.saveCategories(id, { Vases: null })).rejects.toThrow();
});

test.each([
  [' shop.example ', 'https://shop.example'],
  ['http://shop.example', 'http://shop.example'],
  ['  ', ''],
])('reads %j as the address "%s"', (typed, url) => expect(normalizeSiteUrl(typed)).toBe(url));

// 'All' is left out together with 'Hidden' below it, the second id 1 is skipped as already taken,
// and id 4 has no name. A name carries only its direct parent, hence 'Lamps › Desk lamps' without
// 'Home'.
it('lists the marketplace’s categories, each below the one that it lies in', () => {
  const lamps = { id: 2, name: ' Lamps ', children: [{ id: 3, name: 'Desk lamps' }] };
  const tree = [
    { id: 9, name: 'All', subCategories: [{ id: 8, name: 'Hidden' }] },
    { id: 1, name: 'Home', subCategories: [lamps, { id: 1, name: 'Home' }, { id: 4 }] },
  ];
  expect(readZibboCategories({ data: tree, total: 2 })).toEqual([
    { id: '1', name: 'Home' },
    { id: '2', name: 'Home › Lamps' },
    { id: '3', name: 'Lamps › Desk lamps' },
  ]);
});

const ATELIER = { url: 'https://atelier.example', apiKey: 'PSATELIERWRITE', ordersEnabled: true };
/** The site is connected, but nobody learns it. */
async function connectUnheard() {
  // Kept outside the callback, so that its rejection can be checked after `loseForGood` is
  // through.
  let connecting: Promise<unknown> | undefined;
  await loseForGood(sandbox, `${SITES}/prestashop`, 'GET shop-connectors/stores/:id', async () => {
    connecting = ShopConnectors.connectPresta('1', ATELIER);
  });
  await expect(connecting).rejects.toThrow();
}

// The list of the store's connections fails here, and the answer to the connecting itself has to
// be enough.
it('connects a site though nothing else can be read', async () => {
  await signInAs(sandbox, 'sofia');
  await sandbox.fail('GET shop-connectors/stores/:id');
  expect(await ShopConnectors.connectPresta('1', ATELIER)).toMatchObject({ shopName: 'Atelier Nord' });
});

// The unheard try left a connection with orders. The next one asks for none and its request is
// dropped, so the same address alone must not pass for success.
it('does not take a shop that was connected with its orders for one without', async () => {
  await signInAs(sandbox, 'sofia');
  await connectUnheard();
  await sandbox.drop(`${SITES}/prestashop`);
  const again = ShopConnectors.connectPresta('1', { ...ATELIER, ordersEnabled: false });
  await expect(again).rejects.toThrow('OFFLINE');
});

it('takes what was connected by an earlier try for a site, but nothing from before it', async () => {
  await signInAs(sandbox, 'sofia');
  await connectUnheard();
  // The same site with the same choice for orders: the connection from the unheard try is a valid
  // result.
  expect(await ShopConnectors.connectPresta('1', ATELIER)).toMatchObject({ shopName: 'Atelier Nord' });

  const terra = {
    url: 'terra.example',
    consumerKey: 'ck_new',
    consumerSecret: 'cs_new',
    ordersEnabled: true,
  };
  // This store had connections before, Terra Studio among them. Both requests below are dropped,
  // so nothing new can exist, and each try has to fail rather than return an older connection.
  await ShopConnectors.store('1');
  await sandbox.drop(`${SITES}/woocommerce`, { times: 2 });
  await expect(ShopConnectors.connectWoo('1', terra)).rejects.toThrow('OFFLINE');
  await expect(ShopConnectors.connectWoo('1', terra)).rejects.toThrow('OFFLINE');
});

// The first request for cups.csv is dropped, and then lamps.csv arrives from elsewhere. Repeating
// the same `make` has to bring in cups.csv, not settle for the newer lamps.csv. For bowls.csv only
// the answer is lost, and the import still has to be recognised by its own file.
it('does not take the file of a colleague for one that never arrived', async () => {
  await signInAs(sandbox, 'sofia');
  const importing = (name: string) => {
    const uri = device.files.add(name, `id,title,price\n1,${name},5`);
    const mapping = { id: 'id', title: 'title', price: 'price' };
    return { storeId: '1', source: { file: { uri, name, type: 'text/csv' } }, mapping };
  };
  const own = importing('cups.csv');
  const make = newFeeds.begin();
  await sandbox.drop('POST shop-connectors/stores/:id/feed');
  await expect(make(own)).rejects.toThrow();
  const { source, mapping } = importing('lamps.csv');
  await ShopConnectors.importFeed('1', source, mapping);

  expect(await make(own)).toMatchObject({ shopName: 'cups.csv' });
  await sandbox.lose('POST shop-connectors/stores/:id/feed');
  expect(await newFeeds.begin()(importing('bowls.csv'))).toMatchObject({ shopName: 'bowls.csv' });
});
