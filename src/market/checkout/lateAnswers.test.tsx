/*
 * Runs the whole app against a sandboxed server through checkouts in which something comes late,
 * twice or not at all: held answers, another phone that pays or changes the cart, failed lookups,
 * restarts. A typical test puts one product in the cart, presses on to a payment, then reads the
 * screen or counts the requests that the sandbox has recorded. 'ava' is the buyer whose cart is on
 * the screen, and 'sofia' the seller who changes prices and variants. Product 523 leads from the
 * cart straight to the checkout, while 501 and 504 ask for an address first.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';

import { handleForegroundPush } from '@/app/push/handleForegroundPush';
import { testHandle } from '@/app/sandbox/testHandle';
import { Cart } from '@/core/api/Cart';
import { peekAuthToken } from '@/core/session/sessionTokens';
import { notifyAccountChange } from '@/lib/accountChange';
import { DAY_MS } from '@/lib/durations';
import {
  cardPayment,
  forgetCardPayment,
  keepCardPayment,
  unkeepCardPayment,
} from '@/market/checkout/card/cardPayment';
import { CheckoutApi } from '@/market/checkout/client/CheckoutApi';
import { fetchProductPage } from '@/market/product/details/fetchProductPage';
import { goBack } from '@/navigation/navigate';
import { navigationRef } from '@/navigation/navigationRef';
import { cardSheet } from '@/platform/cardSheet';
import { device } from '@/testing/device';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();

// The app loads the page at the first visit, which takes a busy machine longer than a test waits for a button.
beforeAll(() => import('@/market/checkout/pay/Checkout'));

const routeName = () => navigationRef.getCurrentRoute()?.name;

/** A button of the checkout does nothing until its price is there. */
async function press(name: string | RegExp) {
  await waitFor(() => expect(screen.getByRole('button', { name })).toBeEnabled());
  await fireEvent.press(screen.getByRole('button', { name }));
}

test('a step of the checkout that answers after the buyer has gone back opens nothing', async () => {
  await renderApp(sandbox);
  await act(async () => {
    await Cart.addToCart({ productId: '501', total_qty: 1 });
  });
  const start = routeName();

  await openAndSettle(sandbox, 'Yourcart');
  // The request stays pending until the returned function is called, so the buyer is gone before
  // the answer comes. If that answer still navigated, the route would be Address and not the one
  // at the start.
  const answerCheckout = await sandbox.hold('PUT cart/checkout');
  await press('Checkout');
  await act(async () => goBack());
  await act(answerCheckout);
  await settle(sandbox);
  expect(routeName()).toBe(start);

  await openAndSettle(sandbox, 'Yourcart');
  await press('Checkout');
  await waitFor(() => expect(routeName()).toBe('Address'));
  await fireEvent.press(await screen.findByRole('radio', { name: /Via Solferino/ }));
  // The same one step further on: the late answer would open the payment page, but the buyer is
  // back at the cart and has to stay there.
  const answerAddress = await sandbox.hold('POST shipment/address');
  await press(/payment/i);
  await act(async () => goBack());
  await act(answerAddress);
  await settle(sandbox);
  expect(routeName()).toBe('Yourcart');
});

test('while a card payment is being prepared nothing else pays, and then only the price that was shown', async () => {
  await renderApp(sandbox);
  await act(async () => {
    await Cart.addToCart({ productId: '523', total_qty: 1 });
  });
  await openAndSettle(sandbox, 'Yourcart');
  await press('Checkout');
  const pay = await screen.findByRole('button', { name: /^Pay [\d.]+ rAVUD$/ });
  // The reply is held while the card payment is being prepared. The balance button must be
  // disabled for that time, or one cart could be paid in two ways.
  const answerCard = await sandbox.holdAnswer('POST stripe-pay/*');
  await press(/^Pay by card/);
  await waitFor(() => expect(pay).toBeDisabled());
  await act(answerCard);
  await settle(sandbox);
  await act(async () => goBack());
  await openAndSettle(sandbox, 'Yourcart');
  await press('Checkout');

  await press(/^Pay [\d.]+ rAVUD$/);
  await settle(sandbox);
  // Another phone adds 3 to the 1 in the cart after the sheet has shown its price. Confirming may
  // not send an order for the 4 pieces, whose price the buyer has not seen.
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 523, total_qty: 3 });
  await press('Confirm and pay');
  await screen.findByText('The price has changed. Check it, then confirm again.');
  expect(await sandbox.requests('POST /market/order')).toEqual([]);
  await press('Close');
  await screen.findByText(/^QTY 4/);
});

test('news of money leave the button to pay alone while the price is looked up again', async () => {
  await renderApp(sandbox);
  await act(async () => {
    await Cart.addToCart({ productId: '523', total_qty: 1 });
  });
  await openAndSettle(sandbox, 'Yourcart');
  await press('Checkout');
  const pay = /^Pay [\d.]+ rAVUD$/;
  await screen.findByRole('button', { name: pay });
  await settle(sandbox);
  // The second tells of a ride that may have been paid back.
  for (const type of ['9', 'CORVX_RIDE']) {
    // The count before the push lets the test wait until a new lookup has really begun; checked
    // earlier, the button would prove nothing. It must stay enabled both while that lookup hangs
    // and after it is lost, as the price shown before still stands.
    const before = (await sandbox.requests('POST order/quote')).length;
    const lose = await sandbox.stall('POST order/quote');
    await act(() => handleForegroundPush({ data: { type } }));
    await waitFor(async () => expect(await sandbox.requests('POST order/quote')).toHaveLength(before + 1));
    expect(screen.getByRole('button', { name: pay })).toBeEnabled();
    await act(lose);
    await settle(sandbox);
    expect(screen.getByRole('button', { name: pay })).toBeEnabled();
  }
});

const PRICE_CHANGED = 'The price has changed. Check it, then confirm again.';

test('a cart that has just been paid is not called dearer while the answer is on its way', async () => {
  await openCheckout();
  await press(/^Pay [\d.]+ rAVUD$/);
  await settle(sandbox);
  // Here the server carries the order out and only its reply is held, whereas hold stops the
  // request itself. The cart is thus already empty on the server while the app still waits to hear
  // so.
  const answer = await sandbox.holdAnswer('POST /market/order');
  await press('Confirm and pay');
  await waitFor(async () => expect(await sandbox.requests('POST /market/order')).toHaveLength(1));
  const before = (await sandbox.requests('GET cart')).length;
  // Coming back to the app makes it read the cart again, now without lines. The page must take
  // that for its own order going through and not for a change of price.
  for (const state of ['background', 'active'] as const) await act(async () => device.app.setState(state));
  await waitFor(async () => expect((await sandbox.requests('GET cart')).length).toBeGreaterThan(before));
  await waitFor(() => expect(screen.queryByText(/^QTY/)).toBeNull());
  expect(screen.queryByText(PRICE_CHANGED)).toBeNull();
  await act(answer);
  await waitFor(() => expect(routeName()).toBe('OrderComplete'));
  // It is an e-book.
  await screen.findByText('Download your files');
  expect(screen.queryByText('The seller ships')).toBeNull();
});

test('a price in euros is paid though its rate never stands still, and not unseen once the seller asks more', async () => {
  await renderApp(sandbox);
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 500 });
  const sizes = { productId: 504, variants: [{ type: 'size', values: ['S'] }] };
  await sandbox.actAs('sofia', 'POST', '/market/products/variant', sizes);
  // The one size S gives a single combination, and it is through this combination that the
  // seller's price is set below.
  const [size] = (await fetchProductPage('504')).details.productVariantCombination;
  const lamp = { productId: 504, productVariantCombinationId: size?.id };
  const askFor = (price: number) =>
    sandbox.actAs('sofia', 'POST', '/market/products/variant/combination', { ...lamp, price, remained: 3 });
  const readBalance = async () =>
    (await sandbox.read<{ rAVUD: number }>('ledger/balances', { username: 'ava' })).rAVUD;

  // The callback runs once the page has settled on a price but before the sheet opens, which is
  // where a rate or a price can move between the two.
  async function openSheet(beforeIt: () => Promise<unknown>) {
    await sandbox.actAs('ava', 'POST', '/market/cart', { ...lamp, total_qty: 1 });
    await openAndSettle(sandbox, 'Yourcart');
    await press('Checkout');
    await fireEvent.press(await screen.findByRole('radio', { name: /Via Solferino/ }));
    await press('Continue to payment');
    await settle(sandbox);
    await beforeIt();
    await press(/^Pay [\d.]+ rAVUD$/);
    await settle(sandbox);
  }

  await askFor(120);
  // Only the rate moves here, and the seller still asks 120. Neither this step nor the one to
  // 1.085 behind the open sheet may stop the payment, or a price in euros could hardly ever be
  // paid.
  await openSheet(() => sandbox.run('ledger/rates', { EUR: 1.0801 }));
  expect(screen.queryByText(PRICE_CHANGED)).toBeNull();
  await sandbox.run('ledger/rates', { EUR: 1.085 });
  const before = await readBalance();
  await press('Confirm and pay');
  const thanks = await screen.findByText(/^You paid/);
  // The rate decides the amount in rAVUD, so the expected figure is the drop in the balance and
  // not a fixed number: the page must name what was really taken.
  expect(thanks).toHaveTextContent(`You paid ${(before - (await readBalance())).toFixed(2)} rAVUD`);

  await openSheet(() => askFor(120.5));
  await screen.findByText(PRICE_CHANGED);
  // The quote that confirming asks for is held while the seller goes from 120.5 to 121, so its
  // answer is dearer than the price on the sheet. The payment must stop a second time, and the one
  // recorded order is still that of the first round.
  const answerQuote = await sandbox.hold('POST order/quote');
  await press('Confirm and pay');
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
  await askFor(121);
  await act(answerQuote);
  await settle(sandbox);
  await screen.findByText(PRICE_CHANGED);
  expect(await sandbox.requests('POST /market/order')).toHaveLength(1);
  await press('Confirm and pay');
  await waitFor(() => expect(routeName()).toBe('OrderComplete'));
});

test.each([
  {
    way: 'the balance',
    first: /^Pay [\d.]+ rAVUD$/,
    taps: ['Confirm and pay', 'Close'],
    call: 'POST /market/order',
  },
  { way: 'card', taps: [/^Pay by card/], call: 'POST stripe-pay/*' },
  { way: 'transfer', taps: [/^Bank transfer/], call: 'POST bank-orders/*' },
  { way: 'bitcoin', taps: [/^Bitcoin/], call: 'POST btc/*' },
])('what another phone has paid is no longer offered to be paid by $way', async ({ first, taps, call }) => {
  await openCheckout();
  // Paying from the balance has a sheet, which has to be open before the other phone pays. The
  // other ways start from the page itself.
  if (first) await press(first);
  await settle(sandbox);
  await sandbox.actAs('ava', 'POST', '/market/order', { payWith: 'USDC' });
  // The count is taken after the other phone's order and compared at the end, so what was sent by
  // then does not matter: the taps must add nothing.
  const sent = await sandbox.requests(call);
  for (const name of taps) {
    await press(name);
    await settle(sandbox);
  }
  await press('See my orders');
  expect(device.alerts.open).toEqual([]);
  expect(await sandbox.requests(call)).toHaveLength(sent.length);
});

test('a transfer that is ready only after the buyer has left and come back is not paid beside', async () => {
  await renderApp(sandbox);
  await act(async () => {
    await Cart.addToCart({ productId: '523', total_qty: 1 });
  });
  await openAndSettle(sandbox, 'Yourcart');
  await press('Checkout');
  await settle(sandbox);
  await press(/^Bank transfer/);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  // While this order is held the buyer goes back and opens a second checkout, whose first look
  // finds no transfer. Once the order exists, that page has to learn of it and ask before anything
  // is paid beside it.
  const answerOrder = await sandbox.hold('POST bank-orders/zibbo');
  await act(async () => device.alerts.press('Continue'));
  await act(async () => goBack());
  await press('Checkout');
  await settle(sandbox);
  await act(answerOrder);
  await screen.findByRole('button', { name: 'Pay anyway' });
});

test('a transfer that another phone has begun since the checkout was opened is not paid beside', async () => {
  await openCheckout();
  await press(/^Pay [\d.]+ rAVUD$/);
  await settle(sandbox);
  // The transfer begins when page and sheet are already open, so only a check made on confirming
  // can find it. The question has to come instead of the order, not after it.
  await sandbox.actAs('ava', 'POST', '/api/bank-orders/zibbo', { payWith: 'rAVUD' });
  await press('Confirm and pay');
  await screen.findByRole('button', { name: 'Pay anyway' });
  expect(await sandbox.requests('POST /market/order')).toEqual([]);
});

test('an order that a code has made free can be placed', async () => {
  await renderApp(sandbox);
  await act(async () => {
    await Cart.addToCart({ productId: '523', total_qty: 1 });
  });
  // A total of 0 is a valid price, unlike a missing one, and a test for truthiness would leave
  // this buyer without a button. Every later quote answers the same, so confirming finds no
  // changed price.
  await sandbox.answer('POST order/quote', { data: { totalToken: 0, totalUsd: 0 } }, { times: Infinity });
  await openAndSettle(sandbox, 'Yourcart');
  await press('Checkout');
  await press(/^Pay 0/);
  await settle(sandbox);
  await press('Confirm and pay');
  await waitFor(() => expect(routeName()).toBe('OrderComplete'));
});

test('whoever goes back to correct the address keeps the discount and the balance to pay from', async () => {
  await renderApp(sandbox);
  await act(async () => {
    await Cart.addToCart({ productId: '501', total_qty: 1 });
  });
  await openAndSettle(sandbox, 'Yourcart');
  await press('Checkout');
  await fireEvent.press(await screen.findByRole('radio', { name: /Via Solferino/ }));
  await press('Continue to payment');
  const field = await screen.findByLabelText('Corvanta discount code');
  await fireEvent.changeText(field, 'friday10');
  // The button is not needed.
  await fireEvent(field, 'blur');
  await fireEvent.press(await screen.findByRole('radio', { name: /vCVQ/ }));
  await settle(sandbox);
  // The detour through the address may not reset the choices on the payment page: the code is
  // still applied, and the button still names vCVQ.
  await press('Edit address');
  await press('Continue to payment');
  expect(await screen.findByText(/^Code applied/)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: /^Pay [\d,.]+ vCVQ$/ })).toBeOnTheScreen();

  // A code that was taken out can be entered again, and is checked afresh although its text is the
  // same as before.
  await press('Remove');
  await fireEvent.changeText(await screen.findByLabelText('Corvanta discount code'), 'friday10');
  await press('Apply');
  expect(await screen.findByText(/^Code applied/)).toBeOnTheScreen();
});

test('what joins the cart during the checkout is not paid before its delivery to the address is settled', async () => {
  await renderApp(sandbox);
  await act(async () => {
    await Cart.addToCart({ productId: '501', total_qty: 1 });
  });
  await openAndSettle(sandbox, 'Yourcart');
  await press('Checkout');
  await fireEvent.press(await screen.findByRole('radio', { name: /Via Solferino/ }));
  await press('Continue to payment');
  await press(/^Pay [\d.]+ rAVUD$/);
  await settle(sandbox);
  // On another phone. Its store ships by carriers, and not everywhere.
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 519, total_qty: 1 });
  // Product 519 has joined after the address was accepted, so its delivery is still open.
  // Confirming must lead back to the address, and the sheet that could pay must be gone.
  await press('Confirm and pay');
  await press('Check the address');
  expect(screen.queryByRole('button', { name: 'Confirm and pay' })).toBeNull();
  await press('Continue to payment');
  await fireEvent.press(await screen.findByRole('radio', { name: /Express Worldwide/ }));
  await press(/^Pay [\d.]+ rAVUD$/);
  await settle(sandbox);
  await press('Confirm and pay');
  await waitFor(() => expect(routeName()).toBe('OrderComplete'));
  const [order, ...others] = await sandbox.requests('POST /market/order');
  // The list holds one map from product id to method, and P is the code of the option picked
  // above. Other products may stand in the same map, as toMatchObject ignores them. Over the whole
  // detour one order was sent.
  expect(order?.body).toMatchObject({ shippingMethods: [{ 519: 'P' }] });
  expect(others).toEqual([]);
});

test.each([
  ['the balance', [/^Pay [\d.]+ rAVUD$/, 'Confirm and pay'], 'POST /market/order'],
  ['card', [/^Pay by card/], 'POST stripe-pay/*'],
])('what another phone has swapped in the cart is not paid by %s unseen', async (_, taps, call) => {
  await renderApp(sandbox);
  await sandbox.actAs('sofia', 'POST', '/market/products/variant', {
    productId: 501,
    variants: [{ type: 'size', values: ['S', 'M'] }],
  });
  const { details } = await fetchProductPage('501');
  const [small, medium] = details.productVariantCombination.map(({ id }) => id);
  await act(async () => {
    await Cart.addToCart({ productId: '501', total_qty: 1, productVariantCombinationId: small });
  });
  await openAndSettle(sandbox, 'Yourcart');
  await press('Checkout');
  await fireEvent.press(await screen.findByRole('radio', { name: /Via Solferino/ }));
  await press('Continue to payment');
  // The last tap is the one that pays, and it comes after the swap. For the balance this loop
  // opens the sheet; for the card it has nothing to do.
  for (const name of taps.slice(0, -1)) await press(name);
  await settle(sandbox);
  const [line] = (await CheckoutApi.cart()).cartdata;
  await sandbox.actAs('ava', 'DELETE', `/market/cart?cartItemId=${line?.id}&total_qty=0`);
  // The product and the quantity are the same as before and only the size differs, so a check of
  // those two alone would miss the swap.
  const swapped = { productId: 501, total_qty: 1, productVariantCombinationId: medium };
  await sandbox.actAs('ava', 'POST', '/market/cart', swapped);
  await press(taps.at(-1)!);
  await waitFor(() => expect(device.toasts).toEqual(['Your cart has changed. Check your order, then pay.']));
  await settle(sandbox);
  expect(await sandbox.requests(call)).toEqual([]);

  // The page shows the new cart by now, so the same taps go through: one request in all, and no
  // second toast.
  for (const name of taps) {
    await press(name);
    await settle(sandbox);
  }
  expect(await sandbox.requests(call)).toHaveLength(1);
  expect(device.toasts).toHaveLength(1);
});

/**
 * Returns only after the code has been accepted, so that a test which then lets time pass ends a
 * discount that was really in force.
 */
async function openWithDiscount() {
  await openCheckout();
  const field = await screen.findByLabelText('Corvanta discount code');
  await fireEvent.changeText(field, 'friday10');
  await press('Apply');
  await screen.findByText(/^Code applied/);
}

test('whoever confirms a payment whose discount has just ended reads so, and is not told to confirm again', async () => {
  await openWithDiscount();
  await press(/^Pay [\d.]+ rAVUD$/);
  await settle(sandbox);
  // Three days take the clock past the end of the discount while the sheet still shows the lower
  // price.
  await sandbox.passTime(3 * DAY_MS);
  await press('Confirm and pay');
  await settle(sandbox);
  // On the page, and in the sheet above it.
  expect(screen.getAllByText('This code is not active right now.')).toHaveLength(2);
  // Losing the discount changes the price too, but the general notice would ask for another
  // confirmation and hide the real reason.
  expect(screen.queryByText(PRICE_CHANGED)).toBeNull();
});

test('a discount that has ended since the page was opened is named as what stops a card payment, as is a higher price', async () => {
  await openWithDiscount();
  await sandbox.passTime(3 * DAY_MS);
  await press(/^Pay by card/);
  await waitFor(() => expect(device.toasts).toEqual(['This code is not active right now.']));
  await screen.findByText('This code is not active right now.');

  await press('Remove');
  await settle(sandbox);
  // From here each quote is 99, whatever the cart holds. The first tap on the card must stop and
  // show that price without a request for a payment; the second accepts it and goes on to the
  // amount in euros.
  const dearer = { data: { totalToken: 99, totalUsd: 99 } };
  await sandbox.answer('POST order/quote', dearer, { times: Infinity });
  await press(/^Pay by card/);
  await waitFor(() => expect(device.toasts).toContain(PRICE_CHANGED));
  await screen.findByRole('button', { name: 'Pay 99.00 rAVUD' });
  expect(await sandbox.requests('POST stripe-pay/*')).toEqual([]);
  await press(/^Pay by card/);
  await screen.findByRole('button', { name: /^Pay €/ });
});

test('a discount code that was left half-typed is named as what stops a transfer', async () => {
  await renderApp(sandbox);
  await act(async () => {
    await Cart.addToCart({ productId: '523', total_qty: 1 });
  });
  await openAndSettle(sandbox, 'Yourcart');
  await press('Checkout');
  const field = await screen.findByLabelText('Corvanta discount code');
  await fireEvent.changeText(field, 'fri');
  // Leaving the field is enough for the code to count as entered. As 'fri' is unknown, the
  // transfer must stop and name the code as the cause.
  await fireEvent(field, 'blur');
  await press(/^Bank transfer/);
  await waitFor(() => expect(device.toasts).toEqual(['This code does not exist.']));

  // The price may speak of a code where there is none.
  const promo = { applied: false };
  // Once the code is removed, applied: false must not pass for a refusal. The transfer then goes
  // on to its alert.
  await sandbox.answer(
    'POST order/quote',
    { data: { totalToken: 9, totalUsd: 9, promo } },
    { times: Infinity },
  );
  await press('Remove');
  await press(/^Bank transfer/);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
});

test('the note for the seller outlasts a look around the shop, and ends with its order', async () => {
  await renderApp(sandbox);
  await act(async () => {
    await Cart.addToCart({ productId: '523', total_qty: 1 });
  });
  await openAndSettle(sandbox, 'Yourcart');
  await fireEvent.changeText(screen.getByLabelText('Note for the seller'), 'For Anna');
  await press('Checkout');
  await waitFor(() => expect(routeName()).toBe('Checkout'));
  // Two steps back leave the checkout and then the cart, so the note cannot survive merely as
  // state of a screen that is still open.
  await act(async () => goBack());
  await act(async () => goBack());

  await openAndSettle(sandbox, 'Yourcart');
  expect(screen.getByLabelText('Note for the seller')).toHaveDisplayValue('For Anna');
  await press('Checkout');
  await press(/^Pay [\d.]+ rAVUD$/);
  await settle(sandbox);
  await press('Confirm and pay');
  await press('See my orders');
  // The slow answer keeps the cart waiting for its lines after it has opened, a moment in which
  // the note of the finished order could still turn up.
  await sandbox.delay('GET cart', 300, { times: Infinity });
  await press('Buy again');
  await waitFor(() => expect(routeName()).toBe('Yourcart'));
  expect(await screen.findByLabelText('Note for the seller')).toHaveDisplayValue('');
});

test('the note for the seller is there again after the app has ended in the middle of the checkout', async () => {
  await renderApp(sandbox);
  await act(async () => {
    await Cart.addToCart({ productId: '523', total_qty: 1 });
  });
  await openAndSettle(sandbox, 'Yourcart');
  await fireEvent.changeText(screen.getByLabelText('Note for the seller'), 'For Anna');
  await press('Checkout');
  await waitFor(() => expect(routeName()).toBe('Checkout'));
  // Android says nothing, and what is only in memory is gone.
  await act(async () => notifyAccountChange());
  // The first app has to be gone before the second is rendered. Memory was cleared just before, so
  // the note has to come from somewhere that outlasts it.
  await screen.unmount();

  await renderApp(sandbox);
  await openAndSettle(sandbox, 'Yourcart');
  expect(await screen.findByDisplayValue('For Anna')).toBeOnTheScreen();
});

/**
 * The storage key of the card payment that is kept across a restart. The tests read and write it
 * directly, so they have to follow when the key changes.
 */
const KEPT = 'cardPayment:v1:1';

/**
 * Opens the checkout with product 523, which needs no address. It returns right after the press,
 * so a test that relies on the page's first lookups has to settle or wait for a button itself.
 */
async function openCheckout() {
  await renderApp(sandbox);
  await act(async () => {
    await Cart.addToCart({ productId: '523', total_qty: 1 });
  });
  await openAndSettle(sandbox, 'Yourcart');
  await press('Checkout');
}

/**
 * The first button prepares the payment, and the one with the amount in euros opens the card
 * sheet, which the test device presents as an alert. That alert is left open for the test to
 * answer with Pay or Cancel.
 */
async function openCardSheet() {
  await press(/^Pay by card/);
  await press(/^Pay €/);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
}

test('the cart that its buyer has gone back to empties once the order is placed', async () => {
  await openCheckout();
  await press(/^Pay [\d.]+ rAVUD$/);
  await settle(sandbox);
  const answer = await sandbox.hold('POST /market/order');
  await press('Confirm and pay');
  await waitFor(async () => expect(await sandbox.requests('POST /market/order')).toHaveLength(1));
  // The count lets the test wait until the cart page has read the cart once more while the order
  // is held, and so still with its lines. The page then has to empty without a touch when the
  // order goes through.
  const reads = (await sandbox.requests('GET cart')).length;
  await act(async () => goBack());
  await waitFor(async () => expect((await sandbox.requests('GET cart')).length).toBeGreaterThan(reads));
  await act(answer);
  await screen.findByText('Your cart is empty');
});

test('a card sheet that closes without an answer asks whether it was paid, and sells the cart once', async () => {
  await openCheckout();
  await openCardSheet();
  await act(async () => device.alerts.press('Cancel'));
  await settle(sandbox);
  expect(screen.getByRole('button', { name: /^Pay [\d.]+ rAVUD$/ })).toBeEnabled();

  await openCardSheet();
  // The second sheet's payment succeeds on the server just before the sheet is cancelled. Cancel
  // is thus no proof that nothing was paid: the app has to ask the server, or the balance button
  // would sell the cart again.
  await sandbox.run('card/pay', { clientSecret: 'CARD2' });
  await act(async () => device.alerts.press('Cancel'));
  await screen.findByText(/Your order is confirmed/);
  expect(screen.queryByRole('button', { name: /^Pay [\d.]+ rAVUD$/ })).toBeNull();
});

test.each([
  ['card', /^Pay by card/, 'POST stripe-pay/*'],
  ['transfer', /^Bank transfer/, 'POST bank-orders/:kind/quote'],
  ['bitcoin', /^Bitcoin/, 'POST btc/:kind/quote'],
])('no %s pays for a cart before it is known that no transfer pays for it', async (_, way, call) => {
  await renderApp(sandbox);
  await act(async () => {
    await Cart.addToCart({ productId: '523', total_qty: 1 });
  });
  await sandbox.actAs('ava', 'POST', '/api/bank-orders/zibbo', { payWith: 'rAVUD' });
  await openAndSettle(sandbox, 'Yourcart');
  // At the tap the page cannot know yet that a transfer is open. The tap has to wait for this
  // answer and then end in the question, with no request sent for the way that was chosen.
  const release = await sandbox.hold('GET bank-orders');
  await press('Checkout');
  await press(way);
  await act(release);
  await screen.findByRole('button', { name: 'Pay anyway' });
  await settle(sandbox);
  expect(await sandbox.requests(call)).toEqual([]);
});

test('a buyer who waits at the checkout for their transfer reads when it has arrived', async () => {
  // Nobody touches the page after the transfer has begun, so it has to notice the arrival by
  // itself. Shorter intervals bring that within the 5 seconds allowed below.
  hurryIntervals();
  await openCheckout();
  await settle(sandbox);
  await press(/^Bank transfer/);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Continue'));
  await screen.findByRole('button', { name: 'Pay anyway' });
  await sandbox.run('bank-orders/status', { status: 'paid' });
  await screen.findByText('Your cart is empty or already paid.', {}, { timeout: 5000 });
});

test('a price that could not be checked before the payment can be asked for again there', async () => {
  await openCheckout();
  await screen.findByRole('button', { name: /^Pay [\d.]+ rAVUD$/ });
  // The quote that opening the sheet asks for is lost. The sheet's own button must be enough to
  // recover, and the search is limited to the sheet because the page behind it may have a button
  // of the same name.
  await sandbox.drop('POST order/quote');
  await press(/^Pay [\d.]+ rAVUD$/);
  await settle(sandbox);
  const sheet = within(screen.getByLabelText('Confirm payment'));
  await fireEvent.press(sheet.getByRole('button', { name: 'Try again' }));
  await press('Confirm and pay');
  await waitFor(() => expect(routeName()).toBe('OrderComplete'));
});

test('a buyer who leaves while their payment is still being checked can begin no other for the same cart', async () => {
  await openCheckout();
  await press(/^Pay [\d.]+ rAVUD$/);
  await settle(sandbox);
  const answer = await sandbox.hold('POST order/quote');
  await press('Confirm and pay');
  // The page asked for the first quote and the sheet for the second. The third is the check made
  // on confirming, and it is the one being held.
  await waitFor(async () => expect(await sandbox.requests('POST order/quote')).toHaveLength(3));

  // As a push does.
  await act(async () => testHandle.home());
  await act(async () => testHandle.open('Yourcart'));
  await press('Checkout');
  // The payment goes on without the page that began it, so a new checkout has to know of it and
  // keep the other ways disabled. When the quote is released, the order is still placed, once.
  expect(await screen.findByRole('button', { name: /^Bank transfer/ })).toBeDisabled();
  await act(answer);
  await screen.findByText('Your cart is empty or already paid.');
  expect(await sandbox.requests('POST /market/order')).toHaveLength(1);
});

test('a look for open payments that fails on the way back to the app invents none', async () => {
  await openCheckout();
  await settle(sandbox);
  // The first look has succeeded and only the one on the return to the app fails. A list that
  // could not be read is not an open payment, so nothing may be asked or disabled.
  await sandbox.fail('GET bank-orders');
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
  expect(screen.queryByRole('button', { name: 'Pay anyway' })).toBeNull();
  expect(screen.getByRole('button', { name: /^Bank transfer/ })).toBeEnabled();
});

test('a card payment that ends while its sheet is being closed still says so', async () => {
  await openCheckout();
  await openCardSheet();
  // The server never answers about this payment, so its end becomes known only through the state
  // that the test sets below.
  await sandbox.hold('GET stripe-pay/sessions/:code', { times: Infinity });
  await act(async () => device.alerts.press('Pay'));
  const done = await screen.findByRole('button', { name: 'Done' });
  // The press and the news share one act, so the news meets a sheet that is already closing and
  // could vanish with it.
  await act(async () => {
    void fireEvent.press(done);
    cardPayment.set({ code: 'CARD1', state: 'credited', amountEur: 8 });
  });
  // Until it has slid away.
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
  expect(screen.getByText(/Your order is confirmed/)).toBeOnTheScreen();
});

test('a card payment whose end was shown is told to no other cart, also after a restart', async () => {
  await openCheckout();
  await openCardSheet();
  await act(async () => device.alerts.press('Pay'));
  await screen.findByText(/Your order is confirmed/);
  // The kept entry must go once the end has been shown. This is what covers a restart, which would
  // otherwise read the payment back and tell it to the next cart.
  await waitFor(() => expect(device.storage.values.has(KEPT)).toBe(false));

  // As a push does.
  await act(async () => testHandle.home());
  await act(async () => {
    await Cart.addToCart({ productId: '501', total_qty: 1 });
  });
  await openAndSettle(sandbox, 'Yourcart');
  await press('Checkout');
  await settle(sandbox);
  expect(screen.queryByText(/Your order is confirmed/)).toBeNull();
});

test('a buyer who pays beside a card payment and a transfer is asked once', async () => {
  await openCheckout();
  await sandbox.actAs('ava', 'POST', '/api/bank-orders/zibbo', { payWith: 'rAVUD' });
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
  await sandbox.hold('GET stripe-pay/sessions/:code', { times: Infinity });
  // Now a card payment and a transfer are open together, and one answer has to cover both. When
  // the card payment expires and is put away, the question must not come back for the transfer.
  await act(async () => cardPayment.set({ code: 'CARD1', state: 'open', amountEur: 8 }));
  await press('Pay anyway');
  await act(async () => cardPayment.set({ code: 'CARD1', state: 'expired', amountEur: 8 }));
  await press('Done');
  await waitFor(() => expect(cardPayment.get()).toBeUndefined());
  expect(screen.queryByRole('button', { name: 'Pay anyway' })).toBeNull();
});

test('a first look for open payments that fails invents none, and is repeated before anything is paid', async () => {
  // The failure is set before the page opens, so it hits the first look. The transfer begins only
  // later, and the tap on Bitcoin has to look again to find it.
  await sandbox.fail('GET bank-orders');
  await openCheckout();
  await settle(sandbox);
  expect(screen.queryByRole('button', { name: 'Pay anyway' })).toBeNull();
  await sandbox.actAs('ava', 'POST', '/api/bank-orders/zibbo', { payWith: 'rAVUD' });
  await press(/^Bitcoin/);
  await screen.findByRole('button', { name: 'Pay anyway' });
});

test('the question whether to pay beside what could not be read stays while it is read again', async () => {
  // Two failures leave the list unread even after the tap has asked for it again, so the buyer is
  // asked because a payment might be open.
  await sandbox.fail('GET bank-orders', { times: 2 });
  await openCheckout();
  await settle(sandbox);
  await press(/^Bitcoin/);
  await screen.findByRole('button', { name: 'Pay anyway' });
  const before = (await sandbox.requests('GET bank-orders')).length;
  // While this look is pending the question has to stay, or a tap in between could pay unasked.
  // Only the answer, which holds no open payment, takes it away.
  const release = await sandbox.hold('GET bank-orders');
  for (const status of ['background', 'active'] as const) await act(async () => device.app.setState(status));
  await waitFor(async () =>
    expect((await sandbox.requests('GET bank-orders')).length).toBeGreaterThan(before),
  );
  expect(screen.getByRole('button', { name: 'Pay anyway' })).toBeOnTheScreen();
  await release();
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Pay anyway' })).toBeNull());
});

test('no way to pay and no discount code is missing for long after one failed look', async () => {
  const ways = [/^Pay by card/, /^Bank transfer/, /^Bitcoin/];
  await sandbox.fail('GET stripe-pay/config');
  // A 429 means too many requests for now, so it has to be tried again like the other failures,
  // whereas another test treats a 403 as final.
  await sandbox.fail('GET bank-orders/bank', { status: 429 });
  await sandbox.fail('GET btc/config');
  await sandbox.fail('GET black-friday/event');
  await openCheckout();
  await settle(sandbox);
  // That the buttons are missing first shows that the failures took effect. They must then appear
  // without a tap, within ten seconds each.
  for (const name of ways) expect(screen.queryByRole('button', { name })).toBeNull();
  for (const name of ways) await screen.findByRole('button', { name }, { timeout: 10_000 });
  await screen.findByLabelText('Corvanta discount code');
});

test('neither saved addresses nor carriers nor couriers are missing for long after one failed look', async () => {
  await renderApp(sandbox);
  await act(async () => {
    await Cart.addToCart({ productId: '504', total_qty: 1 });
  });
  await openAndSettle(sandbox, 'Yourcart');
  await sandbox.fail('GET shipment/my-addresses');
  await press('Checkout');
  await waitFor(() => expect(routeName()).toBe('Address'));
  await settle(sandbox);
  expect(screen.queryByRole('radio', { name: /Via Solferino/ })).toBeNull();
  await fireEvent.press(await screen.findByRole('radio', { name: /Via Solferino/ }, { timeout: 10_000 }));

  // Both lookups for the delivery are lost, so the first price is made without them. When the
  // repeated ones bring a carrier, the total changes under the open sheet, which has to say so.
  await sandbox.drop('GET shipment/shippo/quote');
  await sandbox.drop('POST zibbo-drive/quote');
  await press('Continue to payment');
  await press(/^Pay [\d.]+ rAVUD$/);
  await screen.findByText('The price has changed. Check it, then confirm again.', {}, { timeout: 10_000 });
  await press('Close');
  await screen.findByRole('radio', { name: /^BRT Standard/ }, { timeout: 10_000 });
  await screen.findByRole('radio', { name: /^Corvanta Drive/ }, { timeout: 10_000 });
});

test('a carrier that comes no more gives way to the ones that do once the buyer tries again', async () => {
  await renderApp(sandbox);
  await act(async () => {
    await Cart.addToCart({ productId: '504', total_qty: 1 });
  });
  await openAndSettle(sandbox, 'Yourcart');
  await press('Checkout');
  await fireEvent.press(await screen.findByRole('radio', { name: /Via Solferino/ }));
  // The option 'gone' exists only in this single answer, so the server refuses it when it is asked
  // for a price. Trying again has to fetch the options anew as well and move the choice to one
  // that exists.
  const options = [{ key: 'gone', carrier: 'SDA', service: 'Standard', priceUsd: 5 }];
  await sandbox.answer('GET shipment/shippo/quote', { available: true, stores: [{ storeId: 7, options }] });
  await press('Continue to payment');
  await screen.findByText(/^This shipping rate is no longer available/);
  await press('Try again');
  await screen.findByRole('button', { name: /^Pay [\d.]+ rAVUD$/ });
  expect(screen.getByRole('radio', { name: /^BRT Standard/ })).toBeChecked();
});

test('what the server refuses is not asked for again and again, and what keeps answering 401 signs nobody out', async () => {
  const looks = ['GET bank-orders/bank', 'GET btc/config'];
  for (const look of looks) await sandbox.fail(look, { status: 403, times: Infinity });
  await sandbox.fail('GET stripe-pay/config', { status: 401, times: Infinity });
  await openCheckout();
  await settle(sandbox);
  // Six seconds leave room for repeats that must not come.
  await act(() => new Promise((resolve) => setTimeout(resolve, 6000)));
  // A 401 is tried once more and then given up, which makes 2 requests, while a 403 is final after
  // 1. The session token has to survive both.
  expect(await sandbox.requests('GET stripe-pay/config')).toHaveLength(2);
  expect(peekAuthToken()).not.toBeNull();
  for (const look of looks) expect(await sandbox.requests(look)).toHaveLength(1);
});

test('a card sheet that cannot open leaves no payment to wait for', async () => {
  // The sheet fails after the payment has been prepared. Its kept entry has to be removed, or a
  // later checkout would ask about a payment that nobody can complete.
  jest.spyOn(cardSheet!, 'initialise').mockRejectedValueOnce(new Error('No such key'));
  await openCheckout();
  // The one alert that this waits for is here the error and not the sheet.
  await openCardSheet();
  expect(device.alerts.open).toMatchObject([{ message: 'No such key' }]);
  await waitFor(() => expect(device.storage.values.has(KEPT)).toBe(false));
});

test('a card payment that was waived holds up no later visit, and its late answer ends no other payment', async () => {
  await openCheckout();
  await openCardSheet();
  await act(async () => device.alerts.press('Cancel'));
  await settle(sandbox);
  // From here on nothing is heard about CARD1 until the test releases it at the end.
  const answerFirst = await sandbox.hold('GET stripe-pay/sessions/CARD1', { times: Infinity });
  await act(async () => cardPayment.set({ code: 'CARD1', state: 'open', amountEur: 8, isLeft: true }));
  await press('Pay anyway');
  await act(async () => goBack());

  await press('Checkout');
  await screen.findByRole('button', { name: /^Pay [\d.]+ rAVUD$/ });
  await openCardSheet();
  await act(async () => device.alerts.press('Pay'));
  // CARD2 has to be the current payment before the old answer is released; otherwise the test
  // would not show that word about CARD1 leaves it alone.
  await waitFor(() => expect(cardPayment.get()?.code).toBe('CARD2'));
  await act(answerFirst);
  await screen.findByText(/Your order is confirmed/);
});

test('a card payment is known after the app has ended beside the open sheet', async () => {
  await openCheckout();
  await openCardSheet();
  // An unmount clears the kept entry, which an app killed by the system has no chance to do. The
  // entry is therefore copied first and put back after memory is emptied, which gives the state
  // that a killed app leaves behind.
  const kept = device.storage.values.get(KEPT) ?? '';
  await screen.unmount();
  // Here the sheet is told that the app has gone, on a phone nobody is left to hear it.
  await waitFor(() => expect(device.storage.values.has(KEPT)).toBe(false));
  cardPayment.set(undefined);
  device.storage.values.set(KEPT, kept);

  await openCheckout();
  await screen.findByRole('button', { name: 'Pay anyway' });
  // The payment succeeds only now, with the question on the screen, and the page has to find that
  // out without a tap.
  await sandbox.run('card/pay', { clientSecret: 'CARD1' });
  await screen.findByText(/Payment received/);
});

test('a card payment that arrived while the app was gone confirms no other cart', async () => {
  await openCheckout();
  await openCardSheet();
  const kept = device.storage.values.get(KEPT) ?? '';
  await screen.unmount();
  await waitFor(() => expect(device.storage.values.has(KEPT)).toBe(false));
  cardPayment.set(undefined);
  device.storage.values.set(KEPT, kept);
  await sandbox.run('card/pay', { clientSecret: 'CARD1' });
  const readCart = () => sandbox.actAs('ava', 'GET', '/market/cart');
  // The server empties the cart once the payment is credited. The checkout opened after that has a
  // new cart, so the message must speak of the earlier order, and the new cart must still be for
  // sale.
  await waitFor(async () => expect(await readCart()).toMatchObject({ cartdata: [] }), { timeout: 5000 });

  await openCheckout();
  await screen.findByText('Payment received. Your earlier order is confirmed.');
  await press('Done');
  await screen.findByRole('button', { name: /^Pay [\d.]+ rAVUD$/ });
});

test('a card payment that is forgotten leaves what is kept of the next one', async () => {
  await signInAs(sandbox);
  cardPayment.set({ code: 'CARD1', state: 'expired', amountEur: 8 });
  await keepCardPayment({ code: 'CARD2', state: 'open', amountEur: 8 });
  // Memory holds CARD1 while storage already holds CARD2. Removal has to go by the code, or a
  // payment that ended late would wipe the trace of the one now open.
  forgetCardPayment();
  await unkeepCardPayment('CARD1');
  expect(device.storage.values.get(KEPT)).toContain('CARD2');
  await unkeepCardPayment('CARD2');
  expect(device.storage.values.has(KEPT)).toBe(false);
});

test('a bitcoin payment that arrives after its details were put away confirms the order', async () => {
  await openCheckout();
  await press(/^Bitcoin/);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Lightning (instant)'));
  // This only puts the payment details away. The payment itself stays open, as the question shows.
  await press('Done');
  await settle(sandbox);
  await screen.findByRole('button', { name: 'Pay anyway' });
  // Unlike the imported settle, which waits for the app, this makes the named event happen on the
  // server for ava.
  await sandbox.settle('ava', 'The payment arrives');
  await screen.findByText('Order confirmed');
});

test('no longer says that the balance is too low once it has been topped up', async () => {
  await renderApp(sandbox);
  await act(async () => {
    await Cart.addToCart({ productId: '523', total_qty: 1 });
  });
  await openAndSettle(sandbox, 'Yourcart');
  await press('Checkout');
  await press(/^Pay [\d.]+ rAVUD$/);
  await settle(sandbox);
  // The balance drops to 1 after the sheet has opened, so the shortage comes to light on
  // confirming.
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 1 });
  await press('Confirm and pay');
  await screen.findByText(/^Not enough balance/);
  await settle(sandbox);
  // The message has to outlast the settling. Its absence at the end can then be put down to the
  // top-up, which the app notices on coming back to the front.
  expect(screen.getByText(/^Not enough balance/)).toBeOnTheScreen();
  await act(async () => device.app.setState('background'));
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 5000 });
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
  expect(screen.queryByText(/^Not enough balance/)).toBeNull();
});
