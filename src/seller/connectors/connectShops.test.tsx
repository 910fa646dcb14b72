/*
 * Drives the connector screens as a seller would, against a sandbox in place of the server, and
 * checks the results both on screen and through the API. Much of it is about bad timing: lose lets
 * a request take effect but withholds its answer, drop keeps it from arriving, and hold delays it
 * until release is called. Alerts, toasts and picked files go through the device double. Each test
 * signs in first and then opens the screen it starts from.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { marketApi } from '@/core/http/apiClient';
import { readList, readRecord } from '@/lib/read';
import { readProduct } from '@/market/product/readProduct';
import { device } from '@/testing/device';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';

import { ShopConnectors } from './ShopConnectors';

const sandbox = setUpSandbox();

/** Controls stand still while the last step is under way. */
const press = async (name: string | RegExp) => {
  // Waits until the button is enabled, since pressing a disabled one would do nothing and the test
  // would fail later, at a less telling place.
  const button = await screen.findByRole('button', { name });
  await waitFor(() => expect(button).toBeEnabled());
  await fireEvent.press(button);
};
/**
 * Replaces the whole text of the field instead of adding to it.
 */
const type = async (label: string, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(label), text);
const nextAlert = async (text: string | RegExp, button: string) => {
  // Looks at the newest open alert. A plain text is used as a pattern too, so matching a part of
  // the message is enough.
  await waitFor(() => expect(device.alerts.open.at(-1)?.message).toEqual(expect.stringMatching(text)));
  await act(async () => device.alerts.press(button));
};

/** What buyers find of that name. The screen may change meanwhile. */
const onSale = (name: string) =>
  act(async () => {
    const { items } = readRecord(await marketApi.get('products', { params: { name } }));
    return readList(items, readProduct);
  });

it('connects a site, matches its categories, and takes its products off again', async () => {
  await renderApp(sandbox, 'sofia');
  await openAndSettle(sandbox, 'ShopConnectorSetup', { storeId: '1', kind: 'WOOCOMMERCE', maxFeedMb: 20 });
  // Nothing is typed yet, so this must end at the form's own message.
  await press('Test connection');
  await screen.findByText('Fill in all the fields.');

  // The spaces here and after the read key below are deliberate: pasted values often carry them,
  // and they must not get in the way.
  await type('Site address', ' fjord.example ');
  await type('Consumer key', 'ck_wrong');
  await type('Consumer secret', 'cs_fjord');
  await press('Test connection');
  await screen.findByText("The keys aren't valid: copy them again.");
  // A request that succeeds but reports ok as false must still be shown as a failure.
  await sandbox.answer('POST shop-connectors/*', { data: { ok: false } });
  await press('Test connection');
  await screen.findByText('Something went wrong. Try again.');

  // This key passes the test with warnings. As it can't write, the switch for orders has to stay
  // off.
  await type('Consumer key', 'ck_fjord_read ');
  await press('Test connection');
  await screen.findByText(/^The key can only read: products will sync/);
  await screen.findByText("Some data can't be read (missing GET permission): taxes, carriers.");
  expect(screen.getByRole('switch')).not.toBeChecked();

  await press('Connect');
  await nextAlert(/^Connected! The first sync has started/, 'OK');
  // The products arrive with the first sync, which goes on after the connection is confirmed,
  // hence the wait.
  await waitFor(async () => expect(await onSale('Harbour lamp')).toHaveLength(1));
  // The sync does start and only its answer is missing, so the screen must go on to show it as
  // running.
  await sandbox.lose('POST shop-connectors/connections/:id/sync');
  await press('Sync now');
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await screen.findByText('Syncing…');
  await press('Pause');
  await screen.findByText('Paused');
  await press('Resume');

  await fireEvent.press(screen.getByRole('tab', { name: 'Categories' }));
  await press('Lights, Automatic');
  await press('Lighting');
  const { connections } = await ShopConnectors.store('1');
  // The screen doesn't show the id, so it is looked up by the host.
  const fjord = connections.find(({ siteHost }) => siteHost === 'fjord.example')?.id ?? '';
  const lighting = (await ShopConnectors.zibboCategories()).find(({ name }) => name === 'Lighting')?.id;
  const path = `/market/shop-connectors/connections/${fjord}/categories`;
  // Changes another category behind the open screen. Saving Lights afterwards must leave this
  // match for Bags in place.
  await sandbox.actAs('sofia', 'PUT', path, { map: { Bags: lighting } });
  await press('Save');
  // The button's name joins the category and its match, so finding it shows that the choice was
  // saved.
  await press('Lights, Lighting');
  expect(screen.getByRole('button', { name: 'Bags, Lighting' })).toBeOnTheScreen();
  // The match reaches products already on sale, not only those of later syncs.
  expect(await onSale('Harbour lamp')).toMatchObject([{ category: { name: 'Lighting' } }]);

  await press('Disconnect');
  await nextAlert(/^Disconnect Fjord & Fold\?/, 'Disconnect');
  await nextAlert('Disconnected: 3 products hidden.', 'OK');
  // Hidden products must be gone for buyers too, not just counted in the message.
  expect(await onSale('Harbour lamp')).toEqual([]);
});

it('does not take the sync of a colleague for its own, which never arrived', async () => {
  await renderApp(sandbox, 'sofia');
  await openAndSettle(sandbox, 'ShopConnectors', { storeId: '1' });
  await press(/^Terra Studio/);
  await screen.findByRole('button', { name: 'Sync now' });
  // The default keeps the destructuring from failing on an empty list. The time of the last sync
  // is noted before the colleague starts one, to tell the two apart.
  const [{ id, lastSyncAt } = { id: '' }] = (await ShopConnectors.store('1')).connections;
  await sandbox.actAs('sofia', 'POST', `/market/shop-connectors/connections/${id}/sync`);
  // Lets the colleague's sync end first, so that a newer lastSyncAt is there to be mistaken for
  // the seller's own. Ten seconds, because a sync takes longer than the usual wait.
  await waitFor(
    async () => expect((await ShopConnectors.connection(id)).connection.lastSyncAt).not.toBe(lastSyncAt),
    { timeout: 10_000 },
  );
  // This time the request doesn't arrive at all, so the right outcome is an error.
  await sandbox.drop('POST shop-connectors/connections/:id/sync');
  await press('Sync now');
  await screen.findByText(/unreachable/);
  // A toast would mean that the colleague's sync was reported as this one.
  expect(device.toasts).toEqual([]);
});

it('leaves a shop that was disconnected although the answer got lost', async () => {
  await renderApp(sandbox, 'sofia');
  await openAndSettle(sandbox, 'ShopConnectors', { storeId: '1' });
  await press(/^Terra Studio/);
  await sandbox.lose('POST shop-connectors/connections/:id/disconnect');
  await press('Disconnect');
  await nextAlert(/^Disconnect Terra Studio\?/, 'Disconnect');
  // The message has no count of hidden products, unlike after a normal disconnect, because the
  // count was lost with the answer.
  await nextAlert('This connection has been disconnected.', 'OK');
  // This button belongs to the list, so finding it shows that the seller was led back there.
  await screen.findByRole('button', { name: 'Connect: PrestaShop' });
});

it('goes on to a shop that was connected although the answer got lost', async () => {
  await renderApp(sandbox, 'sofia');
  await openAndSettle(sandbox, 'ShopConnectorSetup', { storeId: '1', kind: 'PRESTASHOP', maxFeedMb: 20 });
  // Capital letter and slash are on purpose: the connection is found again by its host, and hostOf
  // turns this into 'atelier.example'.
  await type('Site address', 'Atelier.example/');
  await type('Webservice key', 'PSATELIERWRITE');
  await sandbox.lose('POST shop-connectors/stores/:id/prestashop');
  await press('Connect');
  await nextAlert(/^Connected! The first sync has started/, 'OK');
});

it('lists a connection that was made after its seller had gone back', async () => {
  await renderApp(sandbox, 'sofia');
  await openAndSettle(sandbox, 'ShopConnectors', { storeId: '1' });
  await press('Connect: PrestaShop');
  await type('Site address', 'atelier.example');
  await type('Webservice key', 'PSATELIERWRITE');
  // Holds the answer back so that the seller can leave while the connection is still being made.
  const release = await sandbox.hold('POST shop-connectors/stores/:id/prestashop');
  await press('Connect');
  await press('Back');
  // The list must be on screen before the release; otherwise returning to it could load the new
  // shop by itself.
  await screen.findByText('Terra Studio');
  await release();
  await screen.findByText('Atelier Nord');
  // Away from the setup screen the news comes as a toast, not as an alert that would interrupt.
  expect(device.toasts).toEqual([expect.stringMatching(/^Connected!/)]);
});

it('takes a shop off the list that was disconnected after its seller had gone back', async () => {
  await renderApp(sandbox, 'sofia');
  await openAndSettle(sandbox, 'ShopConnectors', { storeId: '1' });
  await press(/^Terra Studio/);
  const disconnect = 'POST shop-connectors/connections/:id/disconnect';
  const release = await sandbox.hold(disconnect);
  await press('Disconnect');
  await nextAlert(/^Disconnect Terra Studio\?/, 'Disconnect');
  // Makes sure that the request is under way before the seller leaves.
  await waitFor(async () => expect(await sandbox.requests(disconnect)).toHaveLength(1));
  await press('Back');
  // One load from opening the list and one from returning to it. Both are sent before the release,
  // so the shop's disappearance has to come from a later reload.
  await waitFor(async () => expect(await sandbox.requests('GET shop-connectors/stores/:id')).toHaveLength(2));
  await release();
  // The label says Connect only when the card has no live connection left, so it proves that the
  // shop is gone.
  await screen.findByRole('button', { name: 'Connect: WooCommerce' });
});

it('tells a seller who has gone back why a shop was not connected, and keeps its address but no key', async () => {
  await renderApp(sandbox, 'sofia');
  await openAndSettle(sandbox, 'ShopConnectors', { storeId: '1' });
  await press('Connect: PrestaShop');
  await type('Site address', 'atelier.example');
  await type('Webservice key', 'wrong');
  const release = await sandbox.hold('POST shop-connectors/stores/:id/prestashop');
  await press('Connect');
  await press('Back');
  await screen.findByText('Terra Studio');
  await release();
  // The reason must reach the seller although the form that caused it is closed.
  await waitFor(() => expect(device.toasts).toEqual(["The keys aren't valid: copy them again."]));

  await press('Connect: PrestaShop');
  // The address is filled in again to save typing, while the key has to be entered anew.
  expect(await screen.findByLabelText('Site address')).toHaveDisplayValue('atelier.example');
  expect(screen.getByLabelText('Webservice key')).toHaveDisplayValue('');
});

/**
 * The size can be given apart from the content, so a file of 25 MB can be claimed without making
 * one.
 */
function choose(name: string, content: string, size = content.length) {
  device.pickers.choose(name);
  const [picked] = device.pickers.answers.flat();
  // Changes the answer that the picker is about to give, so that its uri points to a file with
  // this content.
  Object.assign(picked ?? {}, { uri: device.files.add(name, content), size });
}

it('imports a file once its columns are matched', async () => {
  await renderApp(sandbox, 'sofia');
  await openAndSettle(sandbox, 'ShopConnectorSetup', { storeId: '1', kind: 'FEED', maxFeedMb: 20 });
  await press('Upload a file');
  // Refused for its kind, before any size or content matters.
  choose('prices.pdf', 'pdf');
  await press('Choose a file');
  await screen.findByText('Choose a CSV, TSV, XML or XLSX file.');
  // 25 * 1024 * 1024 is 26,214,400 bytes, above the limit of 20 MB that the screen was opened
  // with.
  choose('all.csv', 'id', 25 * 1024 * 1024);
  await press('Choose a file');
  await screen.findByText('The file is larger than 20 MB.');

  // Built for two cases: the column 'cost' isn't recognised as the price and has to be matched by
  // hand, and the third row has no price, which gives the one error among three products.
  choose('my cups (1).csv', 'id;title;cost\n1;Moss cup;14.50\n2;Fern cup;16\n3;Broken cup;\n');
  await press('Choose a file');
  await press('Preview');
  await screen.findByText('CSV · 3 products');
  await press('Import 3 products');
  await screen.findByText('Choose a column for: Price');
  // While a required field has no column, nothing may be sent.
  expect(await sandbox.requests('POST shop-connectors/stores/:id/feed')).toEqual([]);

  await press('Price, — not used —');
  await press('cost');
  await fireEvent.press(screen.getByRole('button', { name: 'USD' }));
  await press('Import 3 products');
  await nextAlert('Import done: 2 created, 0 updated, 1 with errors.', 'OK');
  // The chosen currency applies to the whole file, as it has no column for it.
  expect(await onSale('Moss cup')).toMatchObject([{ defaultPrice: 14.5, currency: 'USD', storeId: '1' }]);
  await fireEvent.press(await screen.findByRole('tab', { name: 'Products with errors' }));
  await screen.findByText('Broken cup');

  // Its prices are dollars as before, unless it says otherwise.
  for (const [content, currency] of [
    ['id,title,price\n1,Moss cup,15', 'USD'],
    ['id,title,price,currency\n1,Moss cup,15,EUR', 'EURO'],
  ] as const) {
    // Both rounds update product 1 at a price of 15. The first file names no currency and stays in
    // the dollars chosen above; in the second the column says EUR, which wins and is read back as
    // EURO.
    await press('Upload a new file');
    choose('my cups (1).csv', content);
    await press('Choose a file');
    await press('Preview');
    await screen.findByText('CSV · 1 products');
    // The import is carried out but its answer is lost, and the counts must still be told. One
    // updated and none created shows that the product wasn't added twice.
    await sandbox.lose('POST shop-connectors/stores/:id/feed');
    await press('Import 1 products');
    await nextAlert('Import done: 0 created, 1 updated, 0 with errors.', 'OK');
    expect(await onSale('Moss cup')).toMatchObject([{ defaultPrice: 15, currency }]);
  }
});

it('begins another feed in the currency of the one that the store has', async () => {
  await renderApp(sandbox, 'sofia');
  const mapping = { id: 'id', title: 'title', price: 'price' };
  // Set up through the API, since only the second feed is to go through the screens.
  await ShopConnectors.importFeed('1', { url: 'https://feeds.example/feed.xml' }, mapping, 'CHF');
  await openAndSettle(sandbox, 'ShopConnectors', { storeId: '1' });
  // The label says that another is added because the feed above is live; its card hands the
  // currency on to the setup screen.
  await press('+ Add another: Feed / CSV');
  await press('Upload a file');
  choose('cups.csv', 'id,title,price\n1,Moss cup,15');
  await press('Choose a file');
  await press('Preview');
  // The file has no currency column, so CHF can only come from the existing feed.
  expect(await screen.findByRole('button', { name: 'CHF' })).toBeSelected();
});
