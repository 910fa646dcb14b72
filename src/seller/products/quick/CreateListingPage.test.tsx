/*
 * Drives the quick listing page as a seller would, against a sandbox server, and checks both the
 * screen and what the server has stored. Most cases fill in the same oak table through openFilled
 * and then publish. They cover sellers with and without an open store, refusals, photos that are
 * late, and answers that get lost, where trying again must neither double a listing nor overwrite
 * another one.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { fetchProductPage } from '@/market/product/details/fetchProductPage';
import { fetchSellerProducts } from '@/seller/products/SellerProduct';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { CreateListingPage } from './CreateListingPage';

const sandbox = setUpSandbox();

/**
 * Waits for the button to appear, so it also proves that a dialog or sheet holding that button has
 * come up.
 */
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));

/**
 * Fills in all that publishing needs. The picker is told its choice before the button opens it,
 * and the wait for the remove button makes sure the photo is in. The price is typed with a comma
 * to cover that way of writing it.
 */
async function openFilled(photo = 'table.mp4') {
  await render(<CreateListingPage />, { wrapper: onScreenWith() });
  await settle(sandbox);
  device.pickers.choose(photo);
  await press('Add photos');
  await screen.findByRole('button', { name: 'Remove photo 1' });
  await fireEvent.changeText(screen.getByLabelText('What are you selling?'), 'Oak table');
  await fireEvent.changeText(screen.getByLabelText('Price (€)'), '12,50');
  await press('Home');
}

it('lists a thing of a member without a store, once the stores are known', async () => {
  await signInAs(sandbox, 'ava');
  // With the stores unknown, the page cannot tell whether this member has one, so the first try
  // must stop before any product is sent.
  await sandbox.fail('GET stores', { status: 500 });
  await openFilled();
  await press('Publish');
  await waitFor(() => expect(device.toasts).toEqual(['It could not be published. Try again.']));
  // Lets outstanding work finish first; otherwise a request sent late would escape the check for
  // none.
  await settle(sandbox);
  expect(await sandbox.requests('POST products')).toEqual([]);
  await press('Publish');
  await screen.findByText('Sell it sooner?');
  const [sent, ...others] = await sandbox.requests('POST products');
  expect(others).toEqual([]);
  // The typed 12,50 is sent as 12.5.
  expect(sent?.body).toMatchObject({ personalListing: 'true', price: '12.5' });
  // The sandbox gives this id to the first product a test creates, and later cases rely on it too.
  const { details } = await fetchProductPage('581');
  expect(details).toMatchObject({ name: 'Oak table', defaultPrice: 12.5, isverifyByAdmin: true });
});

it('says why a thing cannot go on sale', async () => {
  await signInAs(sandbox, 'ava');
  await openFilled();
  // The server's message comes once as a list and once as plain text, and both must be understood.
  // Neither refusal may end in the general toast.
  await sandbox.fail('POST products', { status: 400, body: { message: ['need_admin_to_verify'] } });
  await press('Publish');
  await press('Got it');
  await sandbox.fail('POST products', { status: 400, body: { message: 'SELLER_PRODUCT_LIMIT' } });
  await press('Publish');
  expect(await screen.findByText("You've reached the 5-product limit")).toBeOnTheScreen();
  expect(device.toasts).toEqual([]);
});

// The refusal speaks of a store's address, which this member cannot supply, so the general toast
// appears and no alert opens.
it('asks a member without a store for no address that a store would need', async () => {
  await signInAs(sandbox, 'ava');
  await openFilled();
  await sandbox.fail('POST products', { status: 400, body: { message: 'STORE_ADDRESS_REQUIRED' } });
  await press('Publish');
  await waitFor(() => expect(device.toasts).toEqual(['It could not be published. Try again.']));
  expect(device.alerts.open).toEqual([]);
});

it('lists in a store that buyers find, where the first one is closed', async () => {
  // Store 1 is closed and store 7 gets an address to ship from, which leaves 7 as the one expected
  // to receive the listing.
  await sandbox.actAs('sofia', 'PUT', '/market/stores/1/close');
  const origin = { address: 'Via Torino 3', city: 'Milano', postalCode: '20123', countryId: 1 };
  await sandbox.actAs('sofia', 'PUT', '/market/shipment/origin/7', origin);
  await signInAs(sandbox, 'sofia');
  await openFilled();
  await press('Publish');
  await screen.findByText('Sell it sooner?');
  expect(await fetchSellerProducts({ limit: 1 })).toMatchObject([{ name: 'Oak table', storeId: '7' }]);
});

it('tells a seller whose stores are all closed that buyers do not see the thing yet, and sells no ad for it', async () => {
  for (const id of [1, 7]) await sandbox.actAs('sofia', 'PUT', `/market/stores/${id}/close`);
  await signInAs(sandbox, 'sofia');
  await openFilled();
  await press('Publish');
  // Waiting for the toast first matters: before publishing is over, the offer of an ad would be
  // absent anyway.
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/^Added to Terra Ceramics/)]));
  expect(screen.queryByText('Sell it sooner?')).toBeNull();
});

it('lists what its buyer can have sent home', async () => {
  const home = { address: 'Via Roma 13', city: 'Milano', PostalCode: '20121', province: 'Lombardia' };
  const buyer = { firstName: 'Liam', lastName: 'Carter', phoneCode: '39', phoneNumber: '3330010013' };
  // The same address is sent before and after the table is in the cart. The first answer shows
  // that the address itself can be shipped to, so a different second one would be down to the
  // listing.
  const send = () =>
    sandbox.actAs('liam', 'POST', '/market/shipment/address', { ...buyer, ...home, region: 1 });
  expect(await send()).toMatchObject({ shipping: true });
  await signInAs(sandbox, 'ava');
  await openFilled();
  await press('Publish');
  await screen.findByText('Sell it sooner?');
  await sandbox.actAs('liam', 'POST', '/market/cart', { productId: 581, total_qty: 1 });
  expect(await send()).toMatchObject({ shipping: true });
});

it('publishes with the photo that was still being prepared', async () => {
  await signInAs(sandbox, 'ava');
  await openFilled();
  // The second photo stays unfinished until made is called, which happens only after Publish is
  // pressed.
  const made = device.pickers.chooseLate('top.jpg');
  await press('Add photos');
  await press('Publish');
  await act(async () => made());
  await press('Close');
  await screen.findByText('Sell it sooner?');
  const { details } = await fetchProductPage('581');
  // Two entries mean that publishing waited for the late photo and did not go ahead with the first
  // alone.
  expect(details?.gallery).toHaveLength(2);
});

it('makes one listing of two tries when the first answer got lost', async () => {
  await signInAs(sandbox, 'ava');
  await openFilled();
  // The product is stored although the page never learns of it, so the page reports a failure.
  await loseForGood(sandbox, 'POST products', 'GET products/seller/filter', () => press('Publish'));
  await waitFor(() => expect(device.toasts).toEqual(['It could not be published. Try again.']));
  await fireEvent.changeText(screen.getByLabelText('Price (€)'), '15');
  await press('Publish');
  await screen.findByText('Sell it sooner?');
  await settle(sandbox);
  // Matching an array also checks its length, so this allows exactly one listing, and it must
  // carry the price of the second try.
  expect(await fetchSellerProducts({ limit: 20 })).toMatchObject([{ name: 'Oak table', defaultPrice: 15 }]);
});

it('leaves an auction alone whose answer got lost once somebody has bid', async () => {
  // The flag is set before the configuration is loaded, and both come before the page is drawn,
  // whose auction switch is pressed below.
  await sandbox.setFlags({ zibboAuctionsEnabled: true });
  await signInAs(sandbox, 'ava');
  await loadAppConfig();
  await openFilled();
  await fireEvent.press(screen.getByRole('switch'));
  await loseForGood(sandbox, 'POST products', 'GET products/seller/filter', () => press('Publish'));
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  // The bid goes to the auction created by the try whose answer was lost. From here on the new
  // starting price of 15 must not replace it.
  await sandbox.actAs('liam', 'POST', '/market/products/581/auction/bid', { amount: 20 });
  await fireEvent.changeText(screen.getByLabelText('Starting price (€)'), '15');
  await press('Publish');
  await screen.findByText('Sell it sooner?');
  expect(await fetchSellerProducts({ limit: 20 })).toMatchObject([{ auction: { currentBid: 20 } }]);
});

it('leaves a listing alone whose answer got lost when the next thing is typed over it', async () => {
  await signInAs(sandbox, 'ava');
  await openFilled();
  await loseForGood(sandbox, 'POST products', 'GET products/seller/filter', () => press('Publish'));
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  // The page is closed and opened anew, then given another name, so the second publishing is for a
  // different thing and both listings must remain, the newest first.
  await screen.unmount();
  await openFilled('lamp.mp4');
  await press('Remove photo 1');
  await fireEvent.changeText(screen.getByLabelText('What are you selling?'), 'Lamp');
  await press('Publish');
  await screen.findByText('Sell it sooner?');
  expect(await fetchSellerProducts({ limit: 20 })).toMatchObject([{ name: 'Lamp' }, { name: 'Oak table' }]);
});

// A row holds the end of the test's name, the price typed the second time and the listings
// expected, newest first. The name stays Oak table in both, so the price alone tells the same
// thing from the next.
it.each([
  ['one listing of the same thing', '12,50', [{ defaultPrice: 12.5 }]],
  ['another of the next thing with its name', '40', [{ defaultPrice: 40 }, { defaultPrice: 12.5 }]],
])('makes %s after a lost answer and the end of the app', async (_, price, listings) => {
  await signInAs(sandbox, 'ava');
  await openFilled();
  await loseForGood(sandbox, 'POST products', 'GET products/seller/filter', () => press('Publish'));
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await screen.unmount();
  // Like the end of the app, this leaves only what the phone has stored.
  await signInAs(sandbox, 'sofia');
  // Coming back to the first member after another has signed in checks that the unfinished try is
  // remembered for her.
  await signInAs(sandbox, 'ava');
  await openFilled('next.mp4');
  await fireEvent.changeText(screen.getByLabelText('Price (€)'), price);
  await press('Publish');
  await screen.findByText('Sell it sooner?');
  expect(await fetchSellerProducts({ limit: 20 })).toMatchObject(listings);
});

it('takes no other price while it publishes', async () => {
  await signInAs(sandbox, 'ava');
  await openFilled();
  const release = await sandbox.hold('POST products');
  await press('Publish');
  // The new price may be typed only once the request has reached the server, or the test would not
  // be about a publishing under way.
  await waitFor(async () => expect(await sandbox.requests('POST products')).toHaveLength(1));
  await fireEvent.changeText(screen.getByLabelText('Price (€)'), '15');
  await release();
  await screen.findByText('Sell it sooner?');
  // The field still shows the first price, with its comma turned into a point, and not the 15
  // typed meanwhile.
  expect(screen.getByLabelText('Price (€)')).toHaveDisplayValue('12.50');
});

it('offers no listing again to a seller who comes back from advertising it', async () => {
  await signInAs(sandbox, 'ava');
  await openFilled();
  await press('Publish');
  await press('Promote it');
  // An empty name shows that the form was cleared, so the table just listed cannot be published a
  // second time by mistake.
  await waitFor(() => expect(screen.getByLabelText('What are you selling?')).toHaveDisplayValue(''));
});
