/*
 * Runs the buyer's orders screen against a sandboxed server and checks what is shown, what toasts
 * and alerts say, and which requests were sent. Tests sign in, open the screen, interfere with a
 * named request and then act as the buyer would. Much turns on how a request goes wrong: lose lets
 * it do its work and swallows the answer, drop keeps it from arriving, and fail answers with a
 * refusal. What actAs changes happens behind the screen, which learns of it only by loading again.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { omit } from 'es-toolkit';

import { loadAppConfig } from '@/config/loadAppConfig';
import { getStrings } from '@/i18n/useStrings';
import { fetchCartLines } from '@/market/cart/fetchCartLines';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { StoreReviews } from '@/market/orders/review/StoreReviews';
import { cancelWalletOrder, myWalletOrders } from '@/market/partner/client/partnerCatalogueApi';
import * as navigation from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { device } from '@/testing/device';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { loseForGood } from '@/testing/loseForGood';
import { onScreenWith } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { pull } from '@/testing/pull';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE, settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { MyOrder } from './MyOrder';

const sandbox = setUpSandbox();

/**
 * The member is signed in before the screen renders, and the helper returns once the first loads
 * have settled. The params stand for what a route would pass, such as an order to open.
 */
async function openOrders(params = {}, member = 'ava') {
  await signInAs(sandbox, member);
  await render(<MyOrder />, { wrapper: onScreenWith(params) });
  await settle(sandbox);
}

/**
 * Sends the app to the background and back, which is what makes the screen load its orders again.
 * Each change has its own act, so that the effects of leaving have run before the return.
 */
async function lookAgain() {
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
}

/**
 * Returns an empty list where nothing matches, so that tests can count down to zero without a
 * throw.
 */
const all = (name: string) => screen.queryAllByRole('button', { name });
/**
 * Presses the button of the topmost order that can be bought again, so tests that care which order
 * it is must put theirs first.
 */
const buyAgain = async () => fireEvent.press(all('Buy again')[0]!);

it('shows an order as cancelled when only the answer got lost', async () => {
  await openOrders({}, 'marco');
  // Counted before the sheet opens, because its confirming button bears the same name as those on
  // the cards.
  const before = { open: all('Cancel order').length, ended: all('Buy again').length };
  await sandbox.lose('PUT order');
  await fireEvent.press(all('Cancel order')[0]!);
  // The last button of that name is the one in the sheet; the first press only opened it.
  await fireEvent.press(all('Cancel order').at(-1)!);
  await waitFor(() => expect(all('Cancel order')).toHaveLength(before.open - 1));
  await waitFor(() => expect(all('Buy again')).toHaveLength(before.ended + 1));
  await settle(sandbox);
  // The server did cancel the order, so the buyer must read of success although the request seemed
  // to fail.
  expect(device.toasts.join()).toContain('Order cancelled.');
});

it('shows that the courier no longer comes for an order that its buyer has just cancelled', async () => {
  await loadAppConfig();
  await openOrders({}, 'marco');
  expect(screen.getByText(/Courier heading to the shop/)).toBeOnTheScreen();
  await fireEvent.press(all('Cancel order')[0]!);
  await fireEvent.press(all('Cancel order').at(-1)!);
  await settle(sandbox);
  // The badge has to change along with the order, without the buyer leaving the screen.
  expect(screen.getByText('Corvanta Drive · Cancelled')).toBeOnTheScreen();
});

it('tracks an order that a courier brings where its courier and its code are', async () => {
  const opened = jest.spyOn(navigation, 'navigate').mockReturnValue(undefined);
  await loadAppConfig();
  await openOrders();
  await fireEvent.press(screen.getByRole('link', { name: /Track delivery/ }));
  await fireEvent.press(all('Track')[0]!);
  // The default keeps a missing call from throwing here, so that the next expectation reports it.
  const [row = []] = opened.mock.calls;
  expect(row[0]).toBe(screens.zibboDriveOrder);
  // Comparing both calls with the first proves that the courier link and the Track button open the
  // same page with the same parameters.
  expect(opened.mock.calls).toEqual([row, row]);
});

const PARCEL = 'GET shipment/shippo/tracking/:orderId';

/** Asks where an order is whose shop has named no parcel. */
async function trackWithoutParcel() {
  await loadAppConfig();
  await signInAs(sandbox);
  // Real sandbox orders are read and sent back without their carrier fields, so that everything
  // else about them stays consistent.
  const orders = await sandbox.actAs<MarketOrder[]>('ava', 'GET', '/market/order/my-orders');
  const withoutParcel = orders.map((order) => omit(order, ['trackingNumber', 'shippingCompany']));
  await sandbox.answer('GET order/my-orders', withoutParcel);
  await render(<MyOrder />, { wrapper: onScreenWith() });
  // Waits for the buttons and not for the sandbox to settle, since one of the tests holds a
  // request open at this point.
  await screen.findAllByRole('button', { name: 'Track' });
  await fireEvent.press(all('Track')[0]!);
}

it('calls no order untracked whose parcel nobody could ask for', async () => {
  // A 404 here is a definite answer that no courier is known, whereas the dropped parcel request
  // leaves the question open. One unanswered source is enough to offer another try instead of
  // saying that there is no tracking.
  await sandbox.fail('GET zibbo-drive/orders', { status: 404, times: Infinity });
  await sandbox.drop(PARCEL, { times: Infinity });
  await trackWithoutParcel();
  expect(await screen.findByRole('button', { name: 'Try again' })).toBeOnTheScreen();
  expect(screen.queryByText('There is no tracking yet.')).toBeNull();
  await sandbox.restore();
  await press('Try again');
  await settle(sandbox);
});

it('says that there is no tracking yet where neither a carrier nor a courier knows the order', async () => {
  // Both sources answer with 404 this time, so nothing is left open and the sheet may say so.
  await sandbox.fail('GET zibbo-drive/orders', { status: 404, times: Infinity });
  await sandbox.fail(PARCEL, { status: 404, times: Infinity });
  await trackWithoutParcel();
  expect(await screen.findByText('There is no tracking yet.')).toBeOnTheScreen();
  await settle(sandbox);
});

it('leads on to the courier whoever asked where their order is before a slow line had told of one', async () => {
  const opened = jest.spyOn(navigation, 'navigate').mockReturnValue(undefined);
  // Keeps the courier's answer back until the returned function is called.
  const answer = await sandbox.hold('GET zibbo-drive/orders');
  await trackWithoutParcel();
  // Makes sure that the parcel request has been sent and finished, so that the courier is all the
  // sheet still waits for.
  await waitFor(async () => expect(await sandbox.requests(PARCEL)).toMatchObject([{ isInWork: false }]));
  // The rejection is the wanted result: for half a second the message must not appear, as the
  // courier's answer is still out.
  await expect(screen.findByText('There is no tracking yet.', {}, { timeout: 500 })).rejects.toThrow();
  await act(answer);
  // One link belongs to the order's card and the other to the open sheet, which must switch to the
  // courier by itself.
  await waitFor(() => expect(screen.getAllByRole('link', { name: /Track delivery/ })).toHaveLength(2));
  await settle(sandbox);
  expect(screen.queryByText('There is no tracking yet.')).toBeNull();
  await fireEvent.press(screen.getAllByRole('link', { name: /Track delivery/ })[1]!);
  // The navigation is waited for, since a link in a sheet may close it first.
  await waitFor(() => expect(opened.mock.lastCall?.[0]).toBe(screens.zibboDriveOrder));
  await settle(sandbox);
});

it.each([
  ['only the answer got lost', () => sandbox.lose('PUT order/received/:id')],
  [
    'another phone has said so before',
    async () => {
      const orders = await sandbox.actAs<Pick<MarketOrder, 'orderStatus' | 'productOrder'>[]>(
        'ava',
        'GET',
        '/market/order/my-orders',
      );
      // The route takes the id of a product line, not of the order, so the first line of a
      // fulfilled order is used.
      const [line] = orders.find(({ orderStatus }) => orderStatus === 'FULFILLED')?.productOrder ?? [];
      await sandbox.actAs('ava', 'PUT', `/market/order/received/${line?.id}`);
    },
  ],
])('says that an order has been received when %s', async (_, prepare) => {
  await openOrders();
  // Runs after the screen has loaded, so the list still offers the Received button even where the
  // other phone has already used it. Both cases must end in one success toast, with no error
  // beside it.
  await prepare();
  await fireEvent.press(all('Received')[0]!);
  await settle(sandbox);
  expect(device.toasts).toEqual(['Marked as received']);
});

it('says in words that an order was not marked as received where the server sends only a code', async () => {
  await openOrders();
  await sandbox.fail('PUT order/received/:id');
  await fireEvent.press(all('Received')[0]!);
  await settle(sandbox);
  // Compares the whole list, so a bare code from the server shown as a second toast would fail
  // too.
  expect(device.toasts).toEqual(['Something went wrong. Try again.']);
});

it('shows the price of a rated product until the sheet has slid away', async () => {
  await openOrders();
  await fireEvent.press(all('★ Rate')[0]!);
  // The element is kept from before the sheet closes, so the later check looks at the same text
  // while it slides away.
  const price = screen.getByText(/^USDC \d/);
  await press('Cancel');
  // Some digit other than zero must remain; a price that fell back to 0 when its product was
  // cleared would fail.
  expect(price).toHaveTextContent(/[1-9]/);
});

it('shows which store is rated, and how, until the sheet has slid away', async () => {
  await openOrders();
  const rate = async () =>
    fireEvent.press(screen.getAllByRole('button', { name: /^Terra Ceramics.*Rate/ })[0]!);
  await rate();
  const title = screen.getByText('How was Terra Ceramics?');
  await press('4 stars');
  // Taken after the stars are chosen, when it can be pressed. It must stay so while the sheet
  // closes, as a change would be visible.
  const send = screen.getByRole('button', { name: 'Send seller review' });
  await press('Close');
  expect(title).toHaveTextContent('How was Terra Ceramics?');
  expect(send).toBeEnabled();
  await rate();
  // The sheet that is sliding away may still have its button, so the last one is that of the newly
  // opened sheet. It is disabled because the four stars given before must not carry over.
  expect(screen.getAllByRole('button', { name: 'Send seller review' }).at(-1)).toBeDisabled();
});

it('rates a product and buys it again once when only the answers got lost', async () => {
  await openOrders();
  const rateable = all('★ Rate').length;
  await fireEvent.press(all('★ Rate')[0]!);
  await press('4/5');
  await sandbox.lose('POST review');
  await press('Submit');
  await settle(sandbox);
  // The review did reach the server, so the product must no longer be offered for rating.
  expect(all('★ Rate')).toHaveLength(rateable - 1);

  // The answer to the purchase is lost for good here, which leaves the app unsure whether the cart
  // was filled. The second press has to find that out instead of ordering again, hence one request
  // in total.
  await loseForGood(sandbox, 'POST order/re-purchase', 'GET cart', buyAgain);
  await settle(sandbox);
  await buyAgain();
  await settle(sandbox);
  expect(await sandbox.requests('POST order/re-purchase')).toHaveLength(1);
});

it('buys again what a lost request has not brought into the cart, whatever else is there by now', async () => {
  await openOrders();
  await sandbox.drop('POST order/re-purchase');
  await buyAgain();
  await settle(sandbox);
  // Another product gets into the cart meanwhile. A cart that has merely changed must not pass for
  // proof that the dropped request arrived, so the second press has to send a new one.
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 523, total_qty: 1 });
  await buyAgain();
  await settle(sandbox);
  expect(await sandbox.requests('POST order/re-purchase')).toHaveLength(2);
});

const mugs = { productId: 501, total_qty: 2 };
/**
 * One size of a shirt by its variant id, so shirt(50205, 2) is two pieces of the second size.
 */
const shirt = (variantId: number, total_qty = 1) => ({
  productId: 502,
  productVariantCombinationId: variantId,
  total_qty,
});

async function fillCart(lines: object[]) {
  // One line after another, so that they enter the cart in the order given.
  for (const line of lines) await sandbox.actAs('ava', 'POST', '/market/cart', line);
}

/**
 * The server orders what the cart holds, so anything put there earlier would be bought as well.
 */
async function order(lines: object[]) {
  await fillCart(lines);
  await sandbox.actAs('ava', 'POST', '/market/order', { payWith: 'USDC', addressId: 1 });
}

async function openCancelledOrder(lines: object[]) {
  await order(lines);
  // Relies on the newest order coming first. It is cancelled before the screen opens, so that its
  // Buy again button is there from the start.
  const [first] = await sandbox.actAs<{ id: string }[]>('ava', 'GET', '/market/order/my-orders');
  await sandbox.actAs('ava', 'PUT', '/market/order', { orderId: first?.id });
  await openOrders();
}

it.each([
  ['one of two pieces', [mugs], [mugs], []],
  [
    'one of two sizes, which the cart held before',
    [shirt(50204), shirt(50205)],
    [shirt(50205, 2)],
    [shirt(50204)],
  ],
])('says so when only %s can be bought again', async (_what, ordered, soldSince, inCart) => {
  // The later purchase is made behind the opened screen, so the first Buy again still belongs to
  // the cancelled order. In the first case two mugs are ordered and given back, then two are sold,
  // which leaves one for a buyer who wants two. In the second, size 50205 is sold out, and 50204
  // lay in the cart already and cannot count as a full success.
  await openCancelledOrder(ordered);
  await order(soldSince);
  await fillCart(inCart);
  await buyAgain();
  await settle(sandbox);
  expect(device.toasts.at(-1)).toBe('Not everything is still available. Your cart holds what is.');
});

it('buys a whole order again after a try that never arrived, though one of its sizes was added by hand since', async () => {
  await openCancelledOrder([shirt(50204), shirt(50205)]);
  await sandbox.drop('POST order/re-purchase');
  await buyAgain();
  await settle(sandbox);
  // Puts in by hand one of the two sizes that the lost try would have brought.
  await fillCart([shirt(50204)]);
  await buyAgain();
  await settle(sandbox);
  // Both sizes must be there: finding 50204 alone must not be read as a sign that the first try
  // had worked.
  expect(await fetchCartLines()).toHaveLength(2);
});

it('buys nothing twice after a try that arrived without an answer, though one of its sizes was sold out', async () => {
  await openCancelledOrder([shirt(50204), shirt(50205)]);
  // Sells out the second size, so that buying again can bring back only 50204.
  await order([shirt(50205, 2)]);
  await loseForGood(sandbox, 'POST order/re-purchase', 'GET cart', buyAgain);
  await settle(sandbox);
  await buyAgain();
  await settle(sandbox);
  // The line's id ends in its quantity. A second purchase would raise it to × 2, so × 1 shows that
  // the shirt was added once, even though the cart never matched the full order.
  expect(await fetchCartLines()).toEqual([expect.objectContaining({ id: expect.stringMatching(/× 1$/) })]);
});

it('tells two orders from one store apart where both wait for a review', async () => {
  // Store and name are equal, so the order id is all that differs. The buttons show its last six
  // characters in capitals: order-00000a becomes #00000A.
  const items = ['order-00000a', 'order-00000b'].map((orderId) => ({
    orderId,
    storeId: 1,
    storeName: 'Terra',
  }));
  await sandbox.answer('GET review/store/pending', { items }, { times: Infinity });
  await openOrders();
  expect(screen.getByRole('button', { name: /^Terra.*#00000A.*Rate/ })).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: /^Terra.*#00000B.*Rate/ })).toBeOnTheScreen();
});

it('lets no order that arrives late take the place of the review being written', async () => {
  await openOrders();
  const release = await sandbox.hold('PUT order/received/:id');
  await fireEvent.press(all('Received')[0]!);
  // Read while the received order is still held back, so it names the review that the buyer is
  // about to open.
  const [waiting] = await StoreReviews.pending();
  await fireEvent.press(screen.getAllByRole('button', { name: /^Terra Ceramics/ })[0]!);
  await press('2 stars');
  // The order now counts as received and may join those waiting, in the middle of the writing.
  await release();
  await settle(sandbox);
  await press('Send seller review');
  await settle(sandbox);
  // The stars must go to the order that was opened, not to the one that has just arrived.
  expect(await sandbox.requests('POST review/:id')).toMatchObject([{ body: { orderId: waiting?.orderId } }]);
});

it('asks for no review of a store again that was sent without an answer', async () => {
  await openOrders();
  const waiting = screen.getAllByRole('button', { name: /^Terra Ceramics/ });
  await fireEvent.press(waiting[0]!);
  await press('2 stars');
  await sandbox.lose('POST review/:id');
  await press('Send seller review');
  // Thanks are due because the server has the review; only its answer was lost.
  await waitFor(() => expect(device.alerts.open).toMatchObject([{ title: 'Thank you!' }]));
  await settle(sandbox);
  // One entry fewer, as a store that was just rated must not ask again.
  expect(screen.queryAllByRole('button', { name: /^Terra Ceramics/ })).toHaveLength(waiting.length - 1);
});

it.each([
  ['could not read them', undefined],
  ['came before the seller had uploaded them', { status: 404, code: 'DIGITAL_FILE_NOT_FOUND' }],
])('shows bought files with the next look at the orders when the first %s', async (_why, refusal) => {
  const files = 'GET order/:id/digital-files';
  // Without a refusal the request never arrives; with one the server says that there are no files.
  // Both last until restore.
  await (refusal
    ? sandbox.fail(files, { ...refusal, times: Infinity })
    : sandbox.drop(files, { times: Infinity }));
  await openOrders();
  expect(all('Download')).toEqual([]);
  await sandbox.restore();
  await lookAgain();
  // Neither result is remembered. The dropped request throws, and the refusal leaves 0 files for 1
  // digital product, which loadOrderFiles treats as still awaited, so the second look asks the
  // server again.
  expect(all('Download')).toHaveLength(1);
});

it('shows all bought files once the seller has brought those that were missing', async () => {
  // Two digital products go into one order, so that its files can be there in part.
  for (const productId of [523, 524])
    await sandbox.actAs('ava', 'POST', '/market/cart', { productId, total_qty: 1 });
  await sandbox.actAs('ava', 'POST', '/market/order', { payWith: 'USDC' });
  const files = 'GET order/:id/digital-files';
  // Names one file where two are due. As 1 is less than 2, the result is not remembered and later
  // looks ask again.
  await sandbox.answer(files, { data: [{ productId: 523, fileName: 'One.pdf' }] }, { times: Infinity });
  await openOrders();
  const before = all('Download').length;
  await sandbox.restore();
  // The fixed answer is lifted first, then the request is cut off. fetchOrderFiles passes such an
  // error on, so the files already shown have to stay.
  await sandbox.drop(files, { times: Infinity });
  await lookAgain();
  expect(all('Download')).toHaveLength(before);
  await sandbox.restore();
  await lookAgain();
  // The server's own answer brings the second file, hence one button more than before.
  expect(all('Download')).toHaveLength(before + 1);
});

it('keeps the orders from outside shops that a new look at the orders could not read, as they are by now', async () => {
  await openOrders();
  const count = (text: string | RegExp) => screen.queryAllByText(text).length;
  const before = { all: count(/· Explore Shopify$/), refunded: count('Refunded') };
  expect(before.all).toBeGreaterThan(0);
  const paid = (await myWalletOrders()).find(({ status }) => status === 'PAID');
  // Cancels a paid order behind the screen, just before the list that would report it is cut off.
  await cancelWalletOrder(paid!.id);
  await sandbox.drop('GET shopify-catalog/orders');
  await lookAgain();
  expect(count(/· Explore Shopify$/)).toBe(before.all);
  // Keeping the old rows untouched would satisfy the count above but not this one: the cancelled
  // order must also show as refunded.
  expect(count('Refunded')).toBe(before.refunded + 1);
});

it('looks again for the orders from outside shops that were missing, and says when a pull misses them', async () => {
  hurryIntervals();
  // A function and not a value, so that waitFor looks at the screen anew on each try.
  const isShown = () => screen.queryAllByText(/· Explore Shopify$/).length > 0;
  await sandbox.fail('GET shopify-catalog/orders', { status: 503 });
  await openOrders();
  await waitFor(() => expect(isShown()).toBe(true), PATIENCE);
  // The first miss was made good in the background, so the buyer is not bothered with it.
  expect(device.toasts).toEqual([]);

  await sandbox.fail('GET shopify-catalog/orders', { status: 503 });
  await pull(sandbox);
  // Somebody who pulls has asked for fresh orders and must hear that some are missing, while those
  // on screen stay.
  await waitFor(() => expect(device.toasts).toEqual([getStrings().loadFailed]));
  expect(isShown()).toBe(true);
});

it('opens the order that a notification names once', async () => {
  await signInAs(sandbox);
  const [order] = await myWalletOrders();
  await openOrders({ shopifyOrderId: order?.id });
  await press('Close');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Close' })).toBeNull());
  // Typing a search and clearing it renders the list again twice. The order named in the params is
  // still there, but the sheet that was closed must not come back.
  for (const text of ['nothing like it', ''])
    await fireEvent.changeText(screen.getByLabelText('Search products or stores'), text);
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
});

it('shows an open order as it is by now to whoever comes back to it', async () => {
  await signInAs(sandbox);
  // A purchased order that has not been shipped yet, so that it can change while its sheet is
  // open.
  const order = (await myWalletOrders()).find(({ status }) => status === 'PURCHASED');
  await openOrders({ shopifyOrderId: order?.id });
  await sandbox.settle('ava', 'The shop ships it');
  await lookAgain();
  // The button can be pressed only if the open sheet has taken in the shipment, as nobody closed
  // and opened it again.
  await press('Follow the parcel');
  await press('Close');

  const answerParcel = (status: string) =>
    sandbox.answer('GET shipment/shippo/tracking/:orderId', { data: { status } });
  // The same is asked of the tracking sheet: it first shows a parcel on its way, and after the
  // next look the problem that the carrier reports by then.
  await answerParcel('IN_TRANSIT');
  // A courier brings the first.
  await fireEvent.press(all('Track').at(-1)!);
  await screen.findByText('On its way');
  await answerParcel('EXCEPTION');
  await lookAgain();
  expect(screen.getByText('Delivery problem')).toBeOnTheScreen();
});
