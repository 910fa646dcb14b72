/*
 * Drives the cart sheet as a member would, against a sandbox that answers the shop, bank and
 * bitcoin calls. Each test signs in and loads the app's configuration before anything is rendered,
 * then fills the cart and presses through to payment. The sandbox can fail a call, hold its answer
 * back or let money arrive, and the tests then check both the screen and the requests sent. Most
 * of them guard two rules: nothing is paid for twice, and a line leaves the cart only for what was
 * really bought.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { payWalletOrder, quoteWalletOrder } from '@/market/partner/client/partnerCatalogueApi';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { addToCart, noteOrder } from './partnerCart';
import { ShopifyCartSheet } from './ShopifyCartSheet';

const sandbox = setUpSandbox();

/**
 * Carries no price, so a test about amounts adds its own. Its cart key comes out as
 * "trend-candle::v".
 */
const CANDLE = {
  productId: 'trend-candle',
  variantId: 'v',
  title: 'Fig and cedar candle',
  image: null,
  shopName: '',
  choice: '',
  siteUrl: '',
  currency: 'EUR',
  displayCurrency: '',
  approx: false,
};

/**
 * Leaves the pay sheet open on a transfer that has begun but isn't paid. The alert must be
 * confirmed with Continue before the transfer goes on, so the helper waits for it first.
 */
async function orderByTransfer(count = 1) {
  await signInAs(sandbox);
  await loadAppConfig();
  await addToCart(CANDLE, count);
  await render(<ShopifyCartSheet visible onClose={jest.fn()} />, { wrapper: onScreen });
  await settle(sandbox);
  await press('Buy with Corvanta');
  await settle(sandbox);
  await press(/^Bank transfer/);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Continue'));
  await settle(sandbox);
}

// Saying that the transfer was made closes the pay sheet but proves nothing, so the line stays. It
// goes only once the money has arrived and the app, back from the background, has asked again.
it('keeps an item whose transfer the member has only sent', async () => {
  await orderByTransfer();
  await press("I've made the transfer");
  await waitFor(() => expect(screen.queryByText('Ship to')).toBeNull());
  expect(screen.getByText('Cart (1)')).toBeTruthy();
  await sandbox.settle('ava', 'The money arrives');
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  expect(await screen.findByText(/^Your cart is empty/)).toBeTruthy();
});

/**
 * The cart sheet beneath has a Close button too, and the pay sheet is rendered after its content,
 * hence the last match. "Ship to" appears only in the pay sheet, so its absence shows that the
 * sheet has gone.
 */
async function closePaySheet() {
  await fireEvent.press(screen.getAllByRole('button', { name: 'Close' }).at(-1)!);
  await waitFor(() => expect(screen.queryByText('Ship to')).toBeNull());
}

// The money arrives between "Pay anyway" and the press on Pay. That press must find the transfer
// paid and show "Paid!" without a pay request, which the empty request list proves.
it('keeps an item while its transfer is awaited, and sells it no second time once the money is there', async () => {
  await orderByTransfer();
  await closePaySheet();
  expect(screen.getByText('Fig and cedar candle')).toBeTruthy();

  await press('Buy with Corvanta');
  await settle(sandbox);
  await press('Pay anyway');
  await sandbox.settle('ava', 'The money arrives');
  await press(/^Pay [\d.,]+ /);
  expect(await screen.findByText('Paid!')).toBeTruthy();
  expect(await sandbox.requests('POST shopify-catalog/orders/:id/pay')).toEqual([]);
  await press('Done');
  expect(await screen.findByText(/^Your cart is empty/)).toBeTruthy();
});

// The candle has one order noted and the coffee none, so sorting by that number puts the coffee
// first. Its title then appears twice, in the cart and in the pay sheet.
it('begins to buy all with what nothing may have paid for yet', async () => {
  await signInAs(sandbox);
  await loadAppConfig();
  await addToCart({ ...CANDLE, productId: 'trend-coffee', title: 'Single-origin coffee' });
  await addToCart(CANDLE);
  await noteOrder('trend-candle::v', 'begun');
  await render(<ShopifyCartSheet visible onClose={jest.fn()} />, { wrapper: onScreen });
  await press('Buy all (2)');
  await screen.findByText('Ship to');
  expect(screen.getAllByText('Single-origin coffee')).toHaveLength(2);
});

it('shows what the shop asks by now once its bill has told', async () => {
  await signInAs(sandbox);
  await loadAppConfig();
  // A display price of 11 for 10 is a rate of 1.1, and two units make $22.00. With the bill at 28,
  // one unit shows as 30.80 and two as $61.60.
  await addToCart({ ...CANDLE, price: 10, displayPrice: 11, displayCurrency: 'USD', approx: true }, 2);
  await render(<ShopifyCartSheet visible onClose={jest.fn()} />, { wrapper: onScreen });
  await screen.findByText('Subtotal: ≈ $22.00');
  await press('Buy with Corvanta');
  await settle(sandbox);
  await closePaySheet();
  // The candle costs €28.
  expect(screen.getByText('Subtotal: ≈ $61.60')).toBeOnTheScreen();
});

it('asks nobody to try again for what has left its shop', async () => {
  await signInAs(sandbox);
  await loadAppConfig();
  await addToCart(CANDLE);
  // Fails without end, so a silent second request can't succeed and hide the message under test.
  await sandbox.fail('POST shopify-catalog/orders/quote', {
    status: 404,
    code: 'PRODUCT_NOT_FOUND',
    times: Infinity,
  });
  await render(<ShopifyCartSheet visible onClose={jest.fn()} />, { wrapper: onScreen });
  await press('Buy with Corvanta');
  await screen.findByText('No longer available');
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
  await settle(sandbox);
});

// Each row holds the button to press, the call that then refuses, and the code it refuses with.
// All four must end alike, whichever way of paying noticed first.
it.each([
  [/^Pay /, 'POST shopify-catalog/orders/:id/pay', 'QUOTE_EXPIRED'],
  [/^Pay /, 'POST shopify-catalog/orders/:id/pay', 'ITEM_UNAVAILABLE'],
  [/^Bank transfer/, 'POST bank-orders/:kind/quote', 'QUOTE_EXPIRED'],
  [/^Bitcoin/, 'POST btc/:kind/quote', 'QUOTE_EXPIRED'],
])('takes no money for what has left its shop since the bill, case %#', async (way, call, code) => {
  await signInAs(sandbox);
  await loadAppConfig();
  await addToCart(CANDLE);
  await render(<ShopifyCartSheet visible onClose={jest.fn()} />, { wrapper: onScreen });
  await press('Buy with Corvanta');
  await settle(sandbox);
  // Set only after the first bill has settled, so the sheet opens with a good price. The chosen
  // way then gets a 409, the new bill gets a 404, and all three ways to pay must be disabled.
  await sandbox.fail(call, { status: 409, code });
  await sandbox.fail('POST shopify-catalog/orders/quote', { status: 404, times: Infinity });
  await press(way);
  await screen.findByText('No longer available');
  for (const name of [/^Pay /, /^Bank transfer/, /^Bitcoin/])
    expect(screen.getByRole('button', { name })).toBeDisabled();
  await settle(sandbox);
});

it('takes no second payment before the bill is there whose price has changed', async () => {
  await signInAs(sandbox);
  await loadAppConfig();
  await addToCart(CANDLE);
  await render(<ShopifyCartSheet visible onClose={jest.fn()} />, { wrapper: onScreen });
  await press('Buy with Corvanta');
  await settle(sandbox);
  const call = 'POST shopify-catalog/orders/:id/pay';
  await sandbox.fail(call, { status: 409, code: 'QUOTE_EXPIRED' });
  const quotes = 'POST shopify-catalog/orders/quote';
  // Holds the second bill open, which gives the test time to press while no valid price is there.
  const release = await sandbox.hold(quotes);
  await press(/^Pay /);
  await screen.findByText(/price has changed/);
  // One quote was asked for at opening and one after the refusal. Waiting for the second makes
  // sure that the presses below fall in the gap.
  await waitFor(async () => expect(await sandbox.requests(quotes)).toHaveLength(2));
  for (const name of [/^Pay /, /^Bank transfer/]) await fireEvent.press(screen.getByRole('button', { name }));
  await act(release);
  await settle(sandbox);
  // The single request is the one that was refused. No open alert means that the press on the bank
  // transfer did nothing either.
  expect(await sandbox.requests(call)).toHaveLength(1);
  expect(device.alerts.open).toEqual([]);
  await press(/^Pay /);
  expect(await screen.findByText('Paid!')).toBeTruthy();
});

// Neither item has an awaited order, so the sort keeps the cart's own order, and the bicycle's
// sheet must offer Next. After it the candle is the last in the queue, so onSkip is undefined and
// Next is gone.
it('leads on from an item that cannot be bought', async () => {
  await signInAs(sandbox);
  await loadAppConfig();
  await addToCart(CANDLE);
  await addToCart({ ...CANDLE, productId: 'sp-no-bicycle', title: 'Unshippable bicycle' });
  await render(<ShopifyCartSheet visible onClose={jest.fn()} />, { wrapper: onScreen });
  await press('Buy all (2)');
  await fireEvent.press(await screen.findByRole('button', { name: 'Next' }));
  await waitFor(() => expect(screen.getAllByText('Fig and cedar candle')).toHaveLength(2));
  expect(screen.queryByRole('button', { name: 'Next' })).toBeNull();
});

// The transfer covers 2 units and the line grows to 3, so its payment leaves 3 - 2 = 1. The same
// transfer must not count for that last unit, which is why the second purchase sends the one pay
// request.
it('keeps what was added after a transfer began, and takes out what it paid for once', async () => {
  await orderByTransfer(2);
  await closePaySheet();

  await press('One more');
  expect(await screen.findByText('Cart (3)')).toBeTruthy();
  await press('Buy with Corvanta');
  await settle(sandbox);
  await press('Pay anyway');
  await sandbox.settle('ava', 'The money arrives');
  await press(/^Pay [\d.,]+ /);
  expect(await screen.findByText('Paid!')).toBeTruthy();
  await press('Done');
  expect(await screen.findByText('Cart (1)')).toBeTruthy();

  await press('Buy with Corvanta');
  await settle(sandbox);
  await press(/^Pay [\d.,]+ /);
  expect(await screen.findByText('Paid!')).toBeTruthy();
  expect(await sandbox.requests('POST shopify-catalog/orders/:id/pay')).toHaveLength(1);
  await press('Done');
  expect(await screen.findByText(/^Your cart is empty/)).toBeTruthy();
});

it('takes out what was ordered before an update of the app, and is paid by now', async () => {
  await signInAs(sandbox);
  await loadAppConfig();
  const quote = await quoteWalletOrder({ ...CANDLE, quantity: 2, addressId: 1 });
  await payWalletOrder(quote.id, 'USDC');
  // The stored line has bare orderIds and no quantities, so readOrders gives the order the line's
  // full 2. As that order is paid, 2 - 2 leaves nothing. It must be stored before the sheet is
  // rendered.
  device.storage.values.set(
    'shopifyCart:v1:1',
    JSON.stringify([{ ...CANDLE, qty: 2, addedAt: 1, orderIds: [quote.id] }]),
  );
  await render(<ShopifyCartSheet visible onClose={jest.fn()} />, { wrapper: onScreen });
  expect(await screen.findByText(/^Your cart is empty/)).toBeTruthy();
});

it('begins no bitcoin payment before it is known that no transfer pays for the item', async () => {
  await orderByTransfer();
  await closePaySheet();

  // Holds the list of transfers back, so Bitcoin is pressed while it is still unknown whether one
  // pays for the candle. Once the answer is there, the member must see "Pay anyway", and no
  // bitcoin quote may have been asked for.
  const release = await sandbox.hold('GET bank-orders');
  await press('Buy with Corvanta');
  await fireEvent.press(await screen.findByRole('button', { name: /^Bitcoin/ }));
  await act(release);
  expect(await screen.findByRole('button', { name: 'Pay anyway' })).toBeEnabled();
  await settle(sandbox);
  expect(await sandbox.requests('POST btc/:kind/quote')).toEqual([]);
  expect(screen.getByRole('button', { name: /^Bank transfer/ })).toBeDisabled();
});

// Paid isn't the same as bought: here the transfer's money went to the balance. The line must
// therefore stay, and paying from the balance must be possible again.
it('keeps an item whose transfer has bought nothing, and takes the money from the balance then', async () => {
  for (const token of ['rAVUD', 'vCVQ']) await sandbox.run('ledger/balance', { token, amount: 1 });
  await orderByTransfer();

  await sandbox.run('bank-orders/status', { status: 'paid', creditedToBalance: true });
  // Leaving the app and coming back makes it ask for the transfer's state again.
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
  await fireEvent.press(screen.getAllByRole('button', { name: 'Close' }).at(-1)!);
  await waitFor(() => expect(screen.getByRole('button', { name: /^Pay [\d.,]+ rAVUD/ })).toBeEnabled());
  expect(screen.getByText('Cart (1)')).toBeTruthy();
});
