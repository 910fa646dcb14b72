/*
 * Drives the seller's product list as a signed-in seller against a sandbox server, and checks the
 * screen, the toasts and alerts, and the requests that were recorded. Most tests go through
 * `open`, which waits for the first load to finish, and then press buttons by their accessible
 * names. Faults such as a failed, lost or held request are set up before the press that triggers
 * the request. A few tests leave the screen alone and check the query builder or `fetchLatest`
 * directly.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { Product } from '@/core/api/Product';
import { BlackFridayApi } from '@/market/home/sale/BlackFridayApi';
import { ALL_STORES } from '@/seller/kit/storeChoices';
import { fetchLatest, fetchProduct, fetchSellerProducts } from '@/seller/products/SellerProduct';
import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { NO_CHOICES, productQuery } from './productChoices';
import { SellerProducts } from './SellerProducts';

const sandbox = setUpSandbox();

const press = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('button', { name }));
/**
 * Gives the query of the newest list request. One must have been sent already, as `toHaveProperty`
 * throws on undefined; `open` sees to that.
 */
const lastQuery = async () => (await sandbox.requests('GET products/seller/filter')).at(-1)?.query;

/**
 * The sign-in comes before the render so that the first load already belongs to this seller.
 * Settling at the end keeps requests of that load from mixing with those a test looks at.
 */
async function open() {
  await signInAs(sandbox, 'sofia');
  await render(<SellerProducts />, { wrapper: onScreenWith(undefined) });
  await screen.findByText('Stoneware mug');
  await settle(sandbox);
}

// The id '1' must reach the query unchanged, while the choice of all stores becomes an empty
// `storeId`.
test('asks for one store with every choice, the store with id 1 included', () => {
  const choices = { ...NO_CHOICES, shipping: 'Dhl', price: 'lowerToHighest' };
  expect(productQuery(20, choices, '1')).toMatchObject({
    storeId: '1',
    shipping: 'Dhl',
    price: 'lowerToHighest',
  });
  expect(productQuery(20, choices, ALL_STORES)).toMatchObject({ storeId: '' });
});

it('counts a choice once it is applied, and a second tap takes it back', async () => {
  await open();
  await press('Filter');
  await press('Own shipping rates');
  await press('Out of stock');
  // The second tap sets the shipping choice back to empty, so that just the stock choice is left
  // to apply.
  await press('Own shipping rates');
  // Up to here the taps have changed what is chosen but not what is applied, so the last query is
  // still the one from opening.
  expect(await lastQuery()).not.toHaveProperty('outOfStock');
  await press('Apply');
  await screen.findByText('Glazed teapot');
  expect(screen.queryByText('Stoneware mug')).toBeNull();
  expect(await lastQuery()).toMatchObject({ outOfStock: 'Out of stock' });
  // `productQuery` returns an empty `shipping` here, yet the recorded query lacks the key: empty
  // choices don't arrive as parameters.
  expect(await lastQuery()).not.toHaveProperty('shipping');
});

// The row of the ended auction must show neither stock nor an active status. The Rangefinder row
// is the counterpart that still shows both, which proves that such text would be found if it were
// there.
it('offers nothing of an auction that has ended', async () => {
  await signInAs(sandbox, 'omar');
  await render(<SellerProducts />, { wrapper: onScreenWith(undefined) });
  expect(await screen.findByRole('button', { name: /^Collector’s teapot/ })).toHaveTextContent(
    'Collector’s teapotAuction ended • Second Hand of Time',
  );
  expect(screen.getByRole('button', { name: /^Rangefinder/ })).toHaveTextContent(/\d available .*Active$/);
});

it('archives a product whole, and keeps it as it was when that fails', async () => {
  await open();
  // The failure hits the first PUT; the second try further down goes through.
  await sandbox.fail('PUT products/:id', { status: 500 });
  await press('Actions for Stoneware mug');
  await press('Archive');
  await waitFor(() => expect(device.toasts).toEqual(['Product edit failed']));
  // The row is busy until the list has come again.
  await settle(sandbox);
  // The row must not keep an archived status from the attempt that failed.
  expect(screen.queryByText('Archived')).toBeNull();

  await press('Actions for Stoneware mug');
  await press('Archive');
  await screen.findByText('Archived');
  // The refused PUT is recorded too, so two are expected, and the second entry is the one that
  // succeeded.
  await waitFor(async () => expect(await sandbox.requests('PUT products/:id')).toHaveLength(2));
  const [, sent] = await sandbox.requests('PUT products/:id');
  // An edit sends the product whole, so its units go along with the new status. The empty
  // `variantColorIds` comes from `archive`, which overrides it.
  expect(sent?.body).toMatchObject({ status: 'Archived', units: '{"weight":"kg"}', variantColorIds: '' });
  expect(sent?.body).not.toHaveProperty('imageIds');
  expect(sent?.body).not.toHaveProperty('country');
});

it('counts a product that a colleague has deleted as gone, whoever archives or deletes it', async () => {
  await open();
  // This deletes the product behind the screen's back: the row is still listed when its actions
  // are opened.
  await sandbox.actAs('sofia', 'DELETE', '/market/products', { productIds: [501] });
  await press('Actions for Stoneware mug');
  await press('Archive');
  await waitFor(() => expect(device.toasts).toEqual(['No longer available']));
  // The row goes although archiving failed, because each action reloads the list at its end, after
  // a failure as well.
  await waitFor(() => expect(screen.queryByText('Stoneware mug')).toBeNull());

  await sandbox.doFirst('DELETE products');
  await press('Actions for Terracotta vase');
  await press('Delete product');
  await press('Confirm');
  await waitFor(() => expect(device.toasts.at(-1)).toBe('Product deleted successfully'));
});

it('copies a product that has a cover and no gallery, with its picture', async () => {
  await open();
  await press('Actions for Terracotta vase');
  await press('Duplicate');
  await waitFor(() => expect(device.toasts).toEqual(['Copy saved as a draft']));
  // The newest product comes first, so a page of one holds the copy just made.
  const [copy] = await fetchSellerProducts({ page: 1, limit: 1 });
  // The vase has no gallery, so the picture in the copy's gallery can come only from its cover.
  // Without it the copy would be turned down for lack of a photo.
  expect(copy).toMatchObject({ name: 'Terracotta vase', gallery: [{ type: 'IMAGE' }] });
});

it('copies a product as a draft, and deletes the copy', async () => {
  // Raises the seller's limit so that the count below reads "28 of 99 products" once the copy
  // exists.
  await sandbox.run('seller-gate', { member: 'sofia', productLimit: 99 });
  await open();
  // Then a copy makes the first page no longer.
  await press('Sort by');
  // With a sort applied, `takes` in `useSellerProducts` returns false for the new product, so the
  // copy has to show up through the reload.
  await press(/Lowest to highest/);
  await press('Apply');
  await settle(sandbox);
  await press('Actions for Stoneware mug');
  await press('Duplicate');
  await waitFor(() => expect(screen.getAllByText('Stoneware mug')).toHaveLength(2));
  expect(device.toasts).toEqual(['Copy saved as a draft']);
  await screen.findByText('28 of 99 products');
  expect((await sandbox.requests('POST products'))[0]?.body).toMatchObject({
    brand: 'Terra Ceramics',
    packageSize: 'M',
    // Not all that was ever stocked.
    total: '3',
    remained: '3',
  });

  // Both rows carry the same label, and it doesn't matter which is deleted, since one must remain
  // either way. `getAllByRole` throws when it finds nothing, so the check below serves the type.
  const [copy] = screen.getAllByRole('button', { name: 'Actions for Stoneware mug' });
  if (copy) await fireEvent.press(copy);
  await press('Delete product');
  // The server deletes the copy but its answer is lost. The app then has to find out for itself
  // that the product is gone, and still report success.
  await sandbox.lose('DELETE products');
  await press('Confirm');
  await waitFor(() => expect(screen.getAllByText('Stoneware mug')).toHaveLength(1));
  expect(device.toasts.at(-1)).toBe('Product deleted successfully');
});

it('copies a product of the season’s sale at the price that it has outside it', async () => {
  await signInAs(sandbox, 'sofia');
  // The entry must be approved before the screen opens, so that the listed product already carries
  // its sale when it is copied.
  await BlackFridayApi.enroll('501', 20, 'event');
  await sandbox.settle('sofia', 'Approve the entry');
  await open();
  await press('Actions for Stoneware mug');
  await press('Duplicate');
  await waitFor(() => expect(device.toasts).toEqual(['Copy saved as a draft']));
  const [copy] = await fetchSellerProducts({ page: 1, limit: 1 });
  expect(copy).toMatchObject({ name: 'Stoneware mug', price: 24, defaultPrice: 24 });
});

it('copies a product in sizes at what the cheapest of them costs, and not at a price that no buyer has paid', async () => {
  await signInAs(sandbox, 'sofia');
  await Product.postVariant({ productId: '501', variants: [{ type: 'size', values: ['S', 'M'] }] });
  const [small, medium] = (await fetchProduct('501')).productVariantCombination;
  // S costs 50 and M costs 60, so the copy, which has no sizes, must take 50 as its `defaultPrice`
  // and 0 as its `price`.
  for (const [size, price] of [
    [small, 50],
    [medium, 60],
  ] as const) {
    const body = { productId: 501, productVariantCombinationId: size?.id, price, remained: 2 };
    await sandbox.actAs('sofia', 'POST', '/market/products/variant/combination', body);
  }
  await open();
  await press('Actions for Stoneware mug');
  await press('Duplicate');
  await waitFor(() => expect(device.toasts).toEqual(['Copy saved as a draft']));
  const [copy] = await fetchSellerProducts({ page: 1, limit: 1 });
  expect(copy).toMatchObject({ name: 'Stoneware mug', price: 0, defaultPrice: 50 });
});

it('takes a product off the list that a colleague has deleted already, and calls it no failure', async () => {
  await open();
  await sandbox.actAs('sofia', 'DELETE', '/market/products', { productIds: ['501'] });
  await press('Actions for Stoneware mug');
  await press('Delete product');
  await press('Confirm');
  await waitFor(() => expect(screen.queryByText('Stoneware mug')).toBeNull());
  expect(device.toasts).toEqual(['Product deleted successfully']);
});

it('says that a copy was saved although the answer got lost', async () => {
  await open();
  await press('Actions for Stoneware mug');
  // The product is created but the answer is lost. Exactly two mugs afterwards show that the copy
  // was recognised and not made a second time.
  await sandbox.lose('POST products');
  await press('Duplicate');
  await waitFor(() => expect(screen.getAllByText('Stoneware mug')).toHaveLength(2));
  expect(device.toasts).toEqual(['Copy saved as a draft']);
});

/**
 * Starts copying the lamp and returns while its request is held, so that a test can change the
 * screen in between. Calling the returned function lets the answer through.
 */
async function duplicateLamp() {
  const release = await sandbox.hold('POST products');
  await press('Actions for Dome table lamp');
  await press('Duplicate');
  // Without this wait a caller might unmount the screen or pick another product before the request
  // has even been sent.
  await waitFor(async () => expect((await sandbox.requests('POST products')).length).toBeGreaterThan(0));
  return release;
}

it('asks for the address of the store whose product was not copied', async () => {
  await open();
  const release = await duplicateLamp();
  // Makes the mug the picked product while the lamp's copy is under way. The dialog must still
  // concern the lamp's store, number 7, and not the store of whatever was picked last.
  await press('Actions for Stoneware mug');
  await release();
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Add address'));
  await waitFor(async () => expect(await sandbox.requests('GET shipment/origin/7')).toHaveLength(1));
  await settle(sandbox);
});

it('says that a product was not copied to a seller who has left the list', async () => {
  await open();
  const release = await duplicateLamp();
  // The refusal dialogs are part of this screen, so after it is gone the failure has to be told by
  // a toast, with no alert left open.
  await screen.unmount();
  await release();
  await waitFor(() => expect(device.toasts).toEqual(['Product could not be copied']));
  expect(device.alerts.open).toEqual([]);
});

it('knows that a colleague has ended a sale, and keeps what the newest answer lacks', async () => {
  await signInAs(sandbox, 'sofia');
  const [listed] = await fetchSellerProducts({});
  const known = { ...(await fetchProduct(listed!.id)), price: 9, brand: 'Terra' };
  // A null price is an answer, namely that there is none any more, and replaces the known 9. An
  // undefined brand is no answer, so 'Terra' stays.
  const productDetails = { ...known, price: null, brand: undefined };
  await sandbox.answer('GET products/:id', { productDetails });
  expect(await fetchLatest(known)).toMatchObject({ price: undefined, brand: 'Terra' });
});
