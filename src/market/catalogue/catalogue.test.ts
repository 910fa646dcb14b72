/*
 * Runs the catalogue's loads and the cart button against a sandbox server, signed in as one
 * member. The cart tests make requests fail, get lost or come late, and act as a second phone
 * through `sandbox.actAs`. They then compare the toasts with what the server's cart holds, since a
 * toast alone would not show a doubled or missing line. The remaining tests cover category order,
 * stored lists, the store directory and flags.
 */
import { waitFor } from '@testing-library/react-native';

import { store } from '@/core/store/store';
import { fetchCartLines } from '@/market/cart/fetchCartLines';
import { fetchProductPage } from '@/market/product/details/fetchProductPage';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { readProduct } from '@/market/product/readProduct';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { findCartEntry, getCartItems, toggleInCart } from './cartEntries';
import { fetchStoreDirectory } from './directory/fetchStoreDirectory';
import { flagOf } from './directory/flagOf';
import { getCategorys, orderCategories } from './productActions';
import { getTopSellers } from './storeActions';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox, 'ava'));

it.each([
  ['Books All Home Auto Toys', 'Auto Books Home Toys All'],
  ['Books Auto ALL Toys', 'Books Auto ALL Toys'],
])('orders the categories %s', (sent, kept) => {
  // In the first row "Auto" moves to the front and "All" to the end. The second row spells it
  // "ALL", and the order stays as it was sent.
  const ordered = orderCategories(sent.split(' ').map((name) => ({ id: name, name })));
  expect(ordered.map(({ name }) => name).join(' ')).toBe(kept);
});

it('keeps the stored lists when a later load fails', async () => {
  await store.dispatch(getCategorys());
  await store.dispatch(getTopSellers());
  // Both lists are already stored here, so the two failures below have something to lose. One is
  // an answer that carries an error, the other a failed request.
  await sandbox.answer('GET category', { error: 'BUSY' });
  await sandbox.fail('GET stores/top-sellers');
  const onDone = jest.fn();
  await expect(store.dispatch(getCategorys(onDone))).rejects.toBeDefined();
  await expect(store.dispatch(getTopSellers())).rejects.toBeDefined();

  const { productReducer, storeReducer } = store.getState();
  expect(productReducer.categorys[0]?.name).toBe('Auto');
  expect(storeReducer.topSellers).toHaveLength(6);
  // A failure has to end the loading state too, or the screen would go on waiting.
  expect(storeReducer.loader).toBe(false);
  expect(onDone).not.toHaveBeenCalled();
});

it('adds once for a double tap, and says in words what was not added', async () => {
  const add = (id: number) =>
    toggleInCart(readProduct({ id }) as ProductRecord, { added: 'Added', removed: 'Removed' });
  // The first call marks the product as under way before it waits for anything, so the second
  // finds the mark and returns without a request or a toast.
  await Promise.all([add(501), add(501)]);
  // Stock cannot supply 514: the request succeeds, but its answer does not say that anything was
  // added.
  await add(514);
  await sandbox.fail('POST /market/cart');
  await add(502);
  await sandbox.drop('POST /market/cart');
  await add(502);

  const failed = 'Something went wrong';
  expect(device.toasts).toEqual(['Added', 'Supply amount not available', failed, failed]);
  expect(findCartEntry('501')).toBeDefined();
});

it('adds once although the answer got lost, and the look after it too', async () => {
  const add = () =>
    toggleInCart(readProduct({ id: 501 }) as ProductRecord, { added: 'Added', removed: 'Removed' });
  await sandbox.lose('POST /market/cart');
  await add();
  // The server did add it. The read after the lost answer finds the entry, so the tap ends as a
  // success.
  expect(device.toasts).toEqual(['Added']);
  // Takes the product out again, so that the next tap is an addition.
  await add();

  await sandbox.lose('POST /market/cart');
  // Two failures cover the read before the addition and the one after it. The tap therefore ends
  // without knowing what became of its request, and remembers that.
  await sandbox.fail('GET /market/cart', { times: 2 });
  await add();
  expect(findCartEntry('501')).toBeUndefined();
  await add();
  expect(device.toasts.at(-1)).toBe('Added');
  // One request for each of the two lost additions. The last tap looked into the cart, found the
  // product and sent none.
  expect(await sandbox.requests('POST /market/cart')).toHaveLength(2);
});

it('adds once although a slow server comes to it only after the time-out', async () => {
  const add = () =>
    toggleInCart(readProduct({ id: 501 }) as ProductRecord, { added: 'Added', removed: 'Removed' });
  await sandbox.fail('POST /market/cart', { status: 504 });
  await add();
  expect(device.toasts).toEqual(['Something went wrong']);
  const again = add();
  // The first tap read the cart twice, before and after its request. A third read shows that the
  // second tap is looking for the earlier addition, which is when it has to arrive.
  await waitFor(async () => expect(await sandbox.requests('GET /market/cart')).toHaveLength(3));
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 501, total_qty: 1 });
  await again;
  expect(device.toasts.at(-1)).toBe('Added');
  // A single line whose id ends in "× 1" shows that the second tap added nothing of its own.
  expect(await fetchCartLines()).toMatchObject([{ id: expect.stringMatching(/ × 1$/) }]);
  await add();
  expect(await fetchCartLines()).toEqual([]);
});

it('adds no second one of what another phone has put into the cart', async () => {
  // Stores a cart without the product before the other phone adds it, so the tap starts from an
  // outdated list and must read again before it sends.
  await getCartItems();
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 501, total_qty: 1 });
  await toggleInCart(readProduct({ id: 501 }) as ProductRecord, { added: 'Added', removed: 'Removed' });
  expect(device.toasts).toEqual(['Added']);
  expect(await fetchCartLines()).toMatchObject([{ id: expect.stringMatching(/ × 1$/) }]);
});

it('knows what is in the cart also where the next page begins to read it meanwhile', async () => {
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 501, total_qty: 1 });
  const adding = toggleInCart(readProduct({ id: 501 }) as ProductRecord, {
    added: 'Added',
    removed: 'Removed',
  });
  // The later read overtakes the one that the tap began. The tap must wait for the later answer,
  // or it would judge by the list still stored and add a second one.
  await Promise.all([adding, getCartItems()]);
  expect(device.toasts).toEqual(['Added']);
  expect(await fetchCartLines()).toMatchObject([{ id: expect.stringMatching(/ × 1$/) }]);
});

it('removes what it shows in the cart without another look first, which may find no list', async () => {
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 501, total_qty: 1 });
  await getCartItems();
  // Set after the entry is stored. Were the cart read before the removal, this answer would make
  // the product look gone already, and "Removed" would be shown with the line still there.
  await sandbox.shorten('GET /market/cart');
  await toggleInCart(readProduct({ id: 501 }) as ProductRecord, { added: 'Added', removed: 'Removed' });
  expect(device.toasts).toEqual(['Removed']);
  expect(await fetchCartLines()).toEqual([]);
});

it('removes each size of a product, also one that another phone has taken out and put there again', async () => {
  const add = (productVariantCombinationId: number) =>
    sandbox.actAs('ava', 'POST', '/market/cart', {
      productId: 502,
      total_qty: 1,
      productVariantCombinationId,
    });
  await add(50201);
  await add(50202);
  await getCartItems();
  // Deletes the line behind the first stored entry, whose `cartItemId` is then out of date.
  // Removing it by that id finds it gone, which makes the tap read the cart and remove once more.
  await sandbox.actAs(
    'ava',
    'DELETE',
    `/market/cart?cartItemId=${findCartEntry('502')?.cartItemId}&total_qty=0`,
  );
  await add(50201);
  await toggleInCart(readProduct({ id: 502 }) as ProductRecord, { added: 'Added', removed: 'Removed' });
  expect(device.toasts).toEqual(['Removed']);
  expect(findCartEntry('502')).toBeUndefined();
});

it('reads an odd directory answer as an empty page', async () => {
  await sandbox.answer('GET stores/directory', { total: '37', page: 0, items: 'none' });
  // The total is read from its text, page 0 becomes 1 and a list that is no list becomes empty.
  // `hasMore` is false despite the total of 37.
  expect(await fetchStoreDirectory({ search: '  ', sort: null, country: null })).toEqual({
    items: [],
    total: 37,
    page: 1,
    limit: 20,
    hasMore: false,
  });
  // A blank search and a null country are left out of the query, and a null sort is sent as
  // "newest".
  expect((await sandbox.requests('GET stores/directory'))[0]?.query).toEqual({
    sort: 'newest',
    page: '1',
    limit: '20',
  });
});

it('has a flag only for two letters', () => {
  // Lower case will do, while a third letter, a digit or no code at all gives an empty text.
  expect(['it', 'ITA', '1T', undefined].map(flagOf)).toEqual(['🇮🇹', '', '', '']);
});

it.each([
  ['which size and colour a card has put into the cart', '50202', 'Added\nBlue · M'],
  ['the same of the first in stock, where the preselected one is sold out', '50203', 'Added\nBlue · S'],
  ['the same although the answer got lost', '50202', 'Added\nBlue · M'],
])('says %s', async (what, productVariantCombinationId, text) => {
  // Here the words come from the variant of the entry found in the cart, not from the one chosen
  // for sending, and both ways must give the same text.
  if (what.endsWith('lost')) await sandbox.lose('POST cart');
  const { details } = await fetchProductPage('502');
  // Replaces the preselected combination, so that each row can start from one in stock or from one
  // sold out.
  const shirt = { ...details, productVariantCombinationId };
  await toggleInCart(shirt, { added: 'Added', removed: 'Removed' });
  expect(device.toasts).toEqual([text]);
});
