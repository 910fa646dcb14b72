/*
 * Checks how a seller ships, cancels and follows an order, mostly by tapping through the real
 * screens against a sandbox server. The sandbox can hold, lose or refuse an answer, and actAs
 * changes the same order as its buyer or a colleague, which produces the races tested here. Timing
 * matters throughout: such a change is made after the page has loaded when the page must be out of
 * date, and before when it must not. The last tests call the order rules and trackingOf directly,
 * without a screen.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { I18nManager } from 'react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { DAY_MS } from '@/lib/durations';
import { isoDay } from '@/lib/isoDay';
import { readMarketOrder } from '@/market/orders/MarketOrder';
import { fetchSellerOrder } from '@/market/orders/useSellerOrder';
import { Orders } from '@/seller/orders/Orders';
import { device } from '@/testing/device';
import { onScreen, onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { AddTrackingBottomTab } from './AddTrackingBottomTab';
import { DHLBottomTab } from './DHLBottomTab';
import { OrderDetails } from './OrderDetails';
import { activeProducts, billOf, canFulfil, sellerCanCancel, shareOfTotal, unitsOf } from './orderRules';
import { trackingOf } from './trackingOf';

const sandbox = setUpSandbox();

const HANAS_ORDER = '28520431-10b5-0115-abce-82653f8f522e';
const MARCOS_ORDER = '7532c57d-b95f-b2c2-ab71-df9134d1d36d';
/** Two lamps, delivered. */
const PRIYAS_ORDER = '3daa2d43-58cd-6d1a-8af9-b81584e008f2';
const RETURNED_ORDER = '1a2ea1ba-a5d3-7057-d02f-d44eaaf2f535';

/**
 * The given fields come last and so replace the defaults. The assertion holds because these inputs
 * are readable orders, while readMarketOrder can also give nothing.
 */
const anOrder = (fields: object) => readMarketOrder({ id: 'a-1', orderStatus: 'PENDING', ...fields })!;
/**
 * One unit, so price and subtotal are equal.
 */
const entry = (id: number, price: number) => ({ product: { id, price, subtotal: price }, total_qty: 1 });

const tapButton = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

it('ships an order once the carrier and its number are there, and keeps both when the server refuses', async () => {
  await signInAs(sandbox, 'sofia');
  // The first load fails, which brings up the button to try again.
  await sandbox.fail('GET order/seller/:id');
  const params = { selectedOrder: { id: HANAS_ORDER }, isSeller: true };
  await render(<OrderDetails />, { wrapper: onScreenWith(params) });
  await tapButton('Try again');

  await tapButton('Fulfil');
  // The spaces around the name must be gone in the request, which is compared with 'GLS' below.
  await userEvent.type(screen.getByPlaceholderText('Poste Italiane'), ' GLS ');
  await tapButton('Mark as shipped');
  await screen.findByText('Add the courier and the tracking number');

  await userEvent.type(screen.getByPlaceholderText('AB123456789IT'), 'AB1');
  // The server may give a list of messages; the first one is shown.
  await sandbox.fail('POST shipment/custom', { body: { message: ['Not a number', 'Too short'] } });
  await tapButton('Mark as shipped');
  await screen.findByText('Not a number');
  await sandbox.fail('POST shipment/custom', { status: 403, code: 'NOT_ALLOWED' });
  await tapButton('Mark as shipped');
  await screen.findByText(/^Your role in this store/);

  // Nothing has been typed since the refusals, so this tap proves that both fields kept their
  // text.
  await tapButton('Mark as shipped');
  await waitFor(() => expect(device.toasts).toEqual(['Order fulfilled']));
  const sent = (await sandbox.requests('POST shipment/custom')).map(({ body }) => body);
  const parcel = { orderId: HANAS_ORDER, trackingNumber: 'AB1', shippingCompany: 'GLS', trackingUrl: '' };
  // Three requests for four taps: the one without a tracking number never left the screen. The two
  // refused ones and the accepted one are identical.
  expect(sent).toEqual([parcel, parcel, parcel]);
});

it('shows an order as fulfilled at once in the list to which its seller goes back', async () => {
  await signInAs(sandbox, 'sofia');
  // The sheet gets its order directly and stands beside the list, so both are on screen and the
  // list's change can be watched.
  const orderDetails = await fetchSellerOrder(HANAS_ORDER);
  const sheet = { isVisible: true, onPressCancle: jest.fn(), onFailed: jest.fn(), packed: [], title: '' };
  await render(
    <>
      <Orders />
      <AddTrackingBottomTab {...sheet} orderDetails={orderDetails} />
    </>,
    { wrapper: onScreen },
  );
  await screen.findAllByText('@hana');
  const unfulfilled = screen.getAllByText('Unfulfilled').length;
  // With the list's own reload held back, the lower count can only come from an update made on the
  // device.
  const release = await sandbox.hold('GET order/seller');
  await userEvent.type(screen.getByPlaceholderText('Poste Italiane'), 'GLS');
  await userEvent.type(screen.getByPlaceholderText('AB123456789IT'), 'AB1');
  await tapButton('Mark as shipped');
  await waitFor(() => expect(device.toasts).toEqual(['Order fulfilled']));
  expect(screen.getAllByText('Unfulfilled')).toHaveLength(unfulfilled - 1);
  // Released inside act, so that the updates caused by the late answer are flushed before the test
  // ends.
  await act(release);
});

it('shows an order as cancelled at once in the list to which its seller goes back', async () => {
  await signInAs(sandbox, 'sofia');
  const params = { selectedOrder: { id: HANAS_ORDER }, isSeller: true };
  await render(
    <>
      <Orders />
      <OrderDetails />
    </>,
    { wrapper: onScreenWith(params) },
  );
  // The details page shows Hana's order, so Marco's name means that the list has loaded and the
  // count below is complete.
  await screen.findAllByText('@marco');
  const unfulfilled = screen.getAllByText('Unfulfilled').length;
  await tapButton('Cancel order');
  await userEvent.press(await screen.findByRole('checkbox'));
  await tapButton('Review');
  // However often the list asks again, no answer arrives before the release, so the change must be
  // made without the server's list.
  const release = await sandbox.hold('GET order/seller', { times: Infinity });
  await tapButton('Confirm');
  await waitFor(() => expect(device.alerts.open).toMatchObject([{ title: 'Success' }]));
  await waitFor(() => expect(screen.getAllByText('Unfulfilled')).toHaveLength(unfulfilled - 1));
  await act(release);
});

it('asks for the day of the DHL pickup again when the chosen one has passed', async () => {
  await signInAs(sandbox, 'sofia');
  const orderDetails = await fetchSellerOrder(HANAS_ORDER);
  const sheet = { isVisible: true, onPressCancle: jest.fn(), onFailed: jest.fn(), packed: [] };
  await render(<DHLBottomTab {...sheet} orderDetails={orderDetails} />, { wrapper: onScreenWith() });
  // Taken before the clock is moved, as it serves both as the new "now" and as the day to be
  // picked.
  const tomorrow = new Date(Date.now() + DAY_MS);
  device.pickers.dates.push('OK');
  await tapButton('Select the shipping date');
  // Moves the clock on by a day, which puts the day chosen a moment ago in the past.
  jest.spyOn(Date, 'now').mockReturnValue(tomorrow.getTime());
  // The dialog is dismissed at first.
  await tapButton('Done');
  // The queued date answers the next dialog. Out of three taps on Done one request results, and it
  // carries the new day.
  device.pickers.dates.push(tomorrow);
  await tapButton('Done');
  await tapButton('Done');
  // The real clock is back before the wait; the expected day comes from the stored date and does
  // not depend on it.
  jest.restoreAllMocks();
  await waitFor(async () =>
    expect(await sandbox.requests('POST shipment/dhl')).toEqual([
      expect.objectContaining({ body: expect.objectContaining({ plannedShipmentDate: isoDay(tomorrow) }) }),
    ]),
  );
});

it('names the order to a seller who has gone on to the next one when it could not be sent', async () => {
  await signInAs(sandbox, 'sofia');
  const orderDetails = await fetchSellerOrder(HANAS_ORDER);
  const sheet = { isVisible: true, onPressCancle: jest.fn(), onFailed: jest.fn(), packed: [] };
  const dhl = await render(<DHLBottomTab {...sheet} orderDetails={orderDetails} />, {
    wrapper: onScreenWith(),
  });
  // The request stays open until failDhl is called, so it can fail after the sheet is gone.
  const failDhl = await sandbox.stall('POST shipment/dhl');
  await tapButton('Done');
  await waitFor(async () => expect(await sandbox.requests('POST shipment/dhl')).toHaveLength(1));
  await dhl.unmount();
  await act(failDhl);
  // With the sheet unmounted the message has no page around it, so it must say by itself which
  // order is meant.
  const order = `#${orderDetails.orderNumber} · @hana`;
  await waitFor(() => expect(device.alerts.open).toMatchObject([{ message: order }]));
  // Closes the first alert, so that the check at the end cannot be met by it.
  await act(async () => device.alerts.press('OK'));

  const params = { selectedOrder: { id: HANAS_ORDER }, isSeller: true };
  const page = await render(<OrderDetails />, { wrapper: onScreenWith(params) });
  await tapButton('Fulfil');
  await userEvent.type(screen.getByPlaceholderText('Poste Italiane'), 'GLS');
  await userEvent.type(screen.getByPlaceholderText('AB123456789IT'), 'AB1');
  const fail = await sandbox.stall('POST shipment/custom');
  await tapButton('Mark as shipped');
  await waitFor(async () => expect(await sandbox.requests('POST shipment/custom')).toHaveLength(1));
  await page.unmount();
  await act(fail);
  // Searches alerts and toasts together: the test requires that the order is named, not by which
  // of the two.
  await waitFor(() => expect(JSON.stringify([device.alerts.open, device.toasts])).toContain(order));
});

/**
 * Signs in, loads the configuration and opens the details with nothing but an id and the list's
 * status, so the rest has to be loaded.
 */
const open = async (id: string) => {
  await signInAs(sandbox, 'sofia');
  await loadAppConfig();
  // As the list has it.
  const params = { selectedOrder: { id }, status: 'Unfulfilled', isSeller: true };
  return render(<OrderDetails />, { wrapper: onScreenWith(params) });
};

it('keeps the digits of a phone number in order where texts read from the right', async () => {
  // Replaces the property rather than the layout, which is enough for code that reads isRTL when
  // it builds its texts.
  const isRTL = jest.replaceProperty(I18nManager, 'isRTL', true);
  await open(HANAS_ORDER);
  // U+2068 and U+2069 isolate the number from the text around it. Without them right-to-left
  // layout could move the plus sign and the groups of digits.
  await screen.findByText(/ \u2068\+39 3330010014\u2069$/);
  isRTL.restore();
});

// In both cases the order ends up cancelled on the server while the seller's own request brings no
// plain success. The seller must see the same result either way.
it.each([
  ['no answer came', () => sandbox.lose('DELETE order/:id')],
  ['its buyer was quicker', () => sandbox.actAs('hana', 'PUT', '/market/order', { orderId: HANAS_ORDER })],
])('shows an order as cancelled although %s', async (_, happen) => {
  await open(HANAS_ORDER);
  await tapButton('Cancel order');
  await userEvent.press(await screen.findByRole('checkbox'));
  await tapButton('Review');
  // Happens after Review, so the page has no chance to learn of it before Confirm is tapped.
  await happen();
  await tapButton('Confirm');
  await screen.findByText('Cancelled');
  // The dialog must close as well, or the seller could confirm a second time.
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Confirm' })).toBeNull());
  await waitFor(() => expect(device.alerts.open).toMatchObject([{ title: 'Success' }]));
});

it('promises a seller nothing for an order that came back', async () => {
  await open(RETURNED_ORDER);
  await screen.findByText('Returned');
  expect(screen.queryByText('You will receive')).toBeNull();
});

it('promises a seller nothing for the lamp that they have paid back', async () => {
  await sandbox.actAs('priya', 'POST', '/market/order/481001/return', { refundReason: 'It is broken' });
  const path = '/market/order/refundedseller?limit=1';
  // The request made just above is the one expected back; its id and price are used for the
  // decision.
  const [request] = await sandbox.actAs<{ id: number; price: number }[]>('sofia', 'GET', path);
  await open(PRIYAS_ORDER);
  // An open request changes nothing yet: the two lamps at 257.04 in all, less 10 percent, still
  // bring 231.34.
  await screen.findByText('$231.34');
  const decision = { message: 'Sorry', amount: request?.price };
  await sandbox.actAs('sofia', 'PUT', `/market/order/refunds/${request?.id}`, decision);
  await sandbox.actAs('sofia', 'PUT', `/market/refund-received/${request?.id}`);
  // Lets the open page load again after the refund was settled.
  await act(async () => emitForegroundPush({ type: '3' }));
  // One lamp is left: 257.04 / 2 = 128.52, and 128.52 × 0.9 = 115.67.
  await screen.findByText('$115.67');

  await screen.unmount();
  // When the refunds cannot be loaded, the share is unknown. What was paid still shows, but no
  // share, since 231.34 would be too much here.
  await sandbox.fail('GET order/refundedseller');
  await open(PRIYAS_ORDER);
  await settle(sandbox);
  expect(screen.getAllByText('$257.04')).not.toEqual([]);
  expect(screen.queryByText('$231.34')).toBeNull();
});

it('calls a cancellation no payment to a seller who has left', async () => {
  const view = await open(HANAS_ORDER);
  await tapButton('Cancel order');
  await userEvent.press(await screen.findByRole('checkbox'));
  await tapButton('Review');
  // The answer is held until the page is gone, so the outcome has to be told without it.
  const release = await sandbox.hold('DELETE order/:id');
  await tapButton('Confirm');
  await view.unmount();
  await release();
  // The exact list matters: one toast, worded as a cancellation.
  await waitFor(() => expect(device.toasts).toEqual(['Order deleted successfully']));
});

it('sends no seller to their own balance when a cancellation gets no answer', async () => {
  await open(HANAS_ORDER);
  await tapButton('Cancel order');
  await userEvent.press(await screen.findByRole('checkbox'));
  await tapButton('Review');
  // Unlike a refusal, no answer leaves open whether the order was cancelled, and the message must
  // say just that.
  await sandbox.drop('DELETE order/:id');
  await tapButton('Confirm');
  const message = 'No answer came, so this may have gone through.';
  await waitFor(() => expect(device.alerts.open).toMatchObject([{ message }]));
});

it('tells the outcome of a cancellation that the order showed before its answer came', async () => {
  await open(HANAS_ORDER);
  await tapButton('Cancel order');
  await userEvent.press(await screen.findByRole('checkbox'));
  await tapButton('Review');
  const release = await sandbox.hold('DELETE order/:id');
  await tapButton('Confirm');
  // The buyer cancels while the seller's own request is still waiting for its answer.
  await sandbox.actAs('hana', 'PUT', '/market/order', { orderId: HANAS_ORDER });
  // Going to the background and back makes the page load the order, so it shows the cancellation
  // before the held answer arrives.
  await act(() => device.app.setState('background'));
  await act(() => device.app.setState('active'));
  await screen.findByText('Cancelled');
  await release();
  // Exactly one alert: the outcome is neither swallowed because the page already knew nor told
  // twice.
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
});

it('tells that an order is sent although no answer came, and corrects its tracking from what is stored', async () => {
  await open(HANAS_ORDER);
  await tapButton('Fulfil');
  await userEvent.type(screen.getByPlaceholderText('Poste Italiane'), 'GLS');
  await userEvent.type(screen.getByPlaceholderText('AB123456789IT'), 'GL7');
  await userEvent.type(screen.getByPlaceholderText('https://'), 'https://gls.example/7');
  // The shipment is stored although its answer is lost, which the second half of the test builds
  // on.
  await sandbox.lose('POST shipment/custom');
  await tapButton('Mark as shipped');
  await waitFor(() => expect(device.toasts).toEqual(['Order fulfilled']));

  await screen.unmount();
  await open(HANAS_ORDER);
  await tapButton('Fulfil');
  // Typing adds to what the field holds. Starting from the stored GL7, one digit gives GL78; an
  // empty field would give 8.
  await userEvent.type(screen.getByPlaceholderText('AB123456789IT'), '8');
  await tapButton('Mark as shipped');
  await waitFor(() => expect(device.toasts).toHaveLength(2));
  // The carrier and the link were not typed again, so they must come from the stored tracking.
  expect((await sandbox.requests('POST shipment/custom')).at(-1)?.body).toMatchObject({
    shippingCompany: 'GLS',
    trackingNumber: 'GL78',
    trackingUrl: 'https://gls.example/7',
  });
});

it('keeps a half-written tracking for whoever looks something up elsewhere', async () => {
  await open(HANAS_ORDER);
  await tapButton('Fulfil');
  await userEvent.type(screen.getByPlaceholderText('AB123456789IT'), 'GL7');
  // Closing the sheet and then leaving the page must both keep the draft.
  await tapButton('Close');
  await screen.unmount();
  const params = { selectedOrder: { id: HANAS_ORDER }, isSeller: true };
  // Rendered directly and not through open(), which would sign in again.
  await render(<OrderDetails />, { wrapper: onScreenWith(params) });
  await tapButton('Fulfil');
  expect(screen.getByPlaceholderText('AB123456789IT')).toHaveDisplayValue('GL7');
});

it('shows what a colleague corrected of a tracking whose answer came after its sheet was closed', async () => {
  await open(HANAS_ORDER);
  await tapButton('Fulfil');
  await userEvent.type(screen.getByPlaceholderText('Poste Italiane'), 'GLS');
  await userEvent.type(screen.getByPlaceholderText('AB123456789IT'), 'GL7');
  await userEvent.type(screen.getByPlaceholderText('https://'), 'https://gls.example/7');
  const release = await sandbox.hold('POST shipment/custom');
  await tapButton('Mark as shipped');
  // The sheet is closed while its request is still out, so the success arrives with no sheet there
  // to clear the draft.
  await tapButton('Close');
  await act(async () => release());
  await waitFor(() => expect(device.toasts).toEqual(['Order fulfilled']));
  // A draft left behind would bring back GL7 below and hide this correction.
  const corrected = { orderId: HANAS_ORDER, shippingCompany: 'GLS', trackingNumber: 'GL8' };
  await sandbox.actAs('sofia', 'POST', '/market/shipment/custom', corrected);
  await screen.unmount();
  const params = { selectedOrder: { id: HANAS_ORDER }, isSeller: true };
  await render(<OrderDetails />, { wrapper: onScreenWith(params) });
  await tapButton('Fulfil');
  await screen.findByDisplayValue('GL8');
});

it('keeps the tracking that a colleague gave the order meanwhile, until the seller insists', async () => {
  await open(HANAS_ORDER);
  const parcel = { orderId: HANAS_ORDER, shippingCompany: 'GLS', trackingNumber: 'GL7' };
  await tapButton('Fulfil');
  // Made after the sheet was opened, so the seller is still working from an order without
  // tracking.
  await sandbox.actAs('sofia', 'POST', '/market/shipment/custom', parcel);
  await userEvent.press(screen.getByRole('radio', { name: /^I deliver it myself/ }));
  await tapButton('Mark as on its way');
  await screen.findByText(/shipped meanwhile: GLS GL7\./);
  expect(await sandbox.requests('POST shipment/custom')).toHaveLength(1);
  await screen.findByText('Fulfilled');
  // The courier's field now holds the colleague's number, so the seller can see what insisting
  // would replace.
  await userEvent.press(screen.getByRole('radio', { name: /^Courier/ }));
  expect(screen.getByDisplayValue('GL7')).toBeOnTheScreen();

  // The same choice again, now with the warning seen: the second tap goes through.
  await userEvent.press(screen.getByRole('radio', { name: /^I deliver it myself/ }));
  await tapButton('Mark as on its way');
  await waitFor(() => expect(device.toasts).toEqual(['Order fulfilled']));
});

const awayAndBack = async () => {
  // Two separate acts, so that the app really passes through the background state before it
  // returns.
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
};

/** Opens an order of two products, and gives what a colleague does to cancel the first. */
async function openPacked() {
  // Placed one after the other, so the cart's contents do not depend on which request finishes
  // first.
  for (const productId of [501, 542])
    await sandbox.actAs('ava', 'POST', '/market/cart', { productId, total_qty: 1 });
  const order = { payWith: 'USDC', addressId: 1 };
  await sandbox.actAs('ava', 'POST', '/market/order', order);
  const [placed] = await sandbox.actAs<{ id: string }[]>('ava', 'GET', '/market/order/my-orders');
  const id = placed?.id ?? '';
  await open(id);
  return async () => {
    // Reads the order when called, not when opened, and cancels the first unit it finds there.
    const { productOrder = [] } = await fetchSellerOrder(id);
    const first = { productOrderIds: [productOrder[0]?.id] };
    await sandbox.actAs('sofia', 'DELETE', `/market/order/${id}`, first);
  };
}

const TAKEN_OUT = 'Cancelled meanwhile: Stoneware mug. Take it out of the parcel, then tap again.';

// The warning is due whether or not the page has loaded the change itself. In the second case the
// parcel was packed before the page was refreshed, so the seller may still not have noticed.
it.each([
  ['unseen', async () => {}],
  ['on the page behind', awayAndBack],
])('tells what a colleague has cancelled of a packed order before it is sent, %s', async (_, wait) => {
  const cancelFirst = await openPacked();
  await tapButton('Fulfil');
  await userEvent.press(screen.getByRole('radio', { name: /^I deliver it myself/ }));
  await cancelFirst();
  await wait();
  // The order cannot be read before sending, so nothing may be sent: the seller gets an error
  // instead of a shipment that may be wrong.
  await sandbox.drop('GET order/seller/:id', { times: 2 });
  await tapButton('Mark as on its way');
  await screen.findByText(/^Couldn.t save/);
  // Now the order can be read, and the tap stops at the warning. The tap after it sends.
  await tapButton('Mark as on its way');
  await screen.findByText(TAKEN_OUT);
  expect(await sandbox.requests('POST shipment/custom')).toEqual([]);
  await tapButton('Mark as on its way');
  await waitFor(() => expect(device.toasts).toEqual(['Order fulfilled']));
});

async function openLabel() {
  // The proposed key matches this one rate, so a label can be bought without choosing first.
  const rate = { key: 'a', carrier: 'BRT', service: 'standard', costUsd: 5, allowed: true };
  await sandbox.answer('GET shipment/shippo/order/:id', {
    orderId: '1',
    status: 'QUOTED',
    options: [rate],
    proposedKey: 'a',
  });
  await tapButton('Shipping label');
  await screen.findByRole('button', { name: 'Buy the label' });
}

it('tells the same before a carrier’s label is bought', async () => {
  const cancelFirst = await openPacked();
  // The label sheet must be open before the cancellation, so that it shows the order as it was.
  await openLabel();
  await cancelFirst();
  await tapButton('Buy the label');
  await screen.findByText(TAKEN_OUT);
  // Checked before the second tap: a label costs money, so the warning has to come ahead of the
  // request.
  expect(await sandbox.requests('POST shipment/shippo/order/:id/label')).toEqual([]);
  await tapButton('Buy the label');
  await waitFor(async () =>
    expect(await sandbox.requests('POST shipment/shippo/order/:id/label')).toHaveLength(1),
  );
});

const LABEL = 'POST shipment/shippo/order/:id/label';

it('buys no label for an order that its buyer has cancelled meanwhile', async () => {
  await open(HANAS_ORDER);
  await openLabel();
  // The quote on screen is from before the cancellation, so tapping must look at the order again.
  await sandbox.actAs('hana', 'PUT', '/market/order', { orderId: HANAS_ORDER });
  await tapButton('Buy the label');
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/^The buyer has cancelled/)]));
  expect(await sandbox.requests(LABEL)).toEqual([]);
});

it('buys none for an order that was sent by hand, until the seller insists', async () => {
  const parcel = { orderId: HANAS_ORDER, shippingCompany: 'GLS', trackingNumber: 'GL7' };
  // Sent before the page opens, so even an order loaded as shipped needs a second tap before it
  // gets a label.
  await sandbox.actAs('sofia', 'POST', '/market/shipment/custom', parcel);
  await open(HANAS_ORDER);
  await openLabel();
  await tapButton('Buy the label');
  await screen.findByText(/shipped meanwhile: GLS GL7\./);
  expect(await sandbox.requests(LABEL)).toEqual([]);
  await tapButton('Buy the label');
  await waitFor(async () => expect(await sandbox.requests(LABEL)).toHaveLength(1));
});

// Two ways for the page to learn of a change: a push while it is open, and the return from the
// background.
it.each([
  [
    'while the order is open',
    () => act(() => emitForegroundPush({ type: 'ZIBBO', kind: 'order_new', orderId: HANAS_ORDER })),
  ],
  ['while the app is away', awayAndBack],
])('follows what its buyer does %s', async (_when, change) => {
  await open(HANAS_ORDER);
  await tapButton('Fulfil');
  await sandbox.actAs('hana', 'PUT', '/market/order', { orderId: HANAS_ORDER });
  await change();
  await screen.findByText('Cancelled');
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/^The buyer has cancelled/)]));
  // The open sheet must close, not just the button behind it, or the seller could still ship a
  // cancelled order.
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Mark as shipped' })).toBeNull());
  expect(screen.queryByRole('button', { name: 'Fulfil' })).toBeNull();
});

it('leaves no label open for an order that its buyer cancels meanwhile', async () => {
  await open(HANAS_ORDER);
  await tapButton('Shipping label');
  await screen.findByRole('button', { name: 'Save / Print' });
  await sandbox.actAs('hana', 'PUT', '/market/order', { orderId: HANAS_ORDER });
  await awayAndBack();
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/^The buyer has cancelled/)]));
  // A label left open could still be printed and stuck on a parcel that nobody wants any more.
  expect(screen.queryByRole('button', { name: 'Save / Print' })).toBeNull();
});

it('asks nobody to ship an order that its buyer cancels after its courier was given up', async () => {
  const givenUp = { data: { role: 'SELLER', delivery: { status: 'FALLBACK' } } };
  // The courier's side keeps answering FALLBACK without end, so the request to ship can only go
  // because the order itself is cancelled.
  await sandbox.answer('GET zibbo-drive/orders/:id', givenUp, { times: Infinity });
  await open(MARCOS_ORDER);
  await screen.findByText(/ship it and add the tracking/);
  await sandbox.actAs('marco', 'PUT', '/market/order', { orderId: MARCOS_ORDER });
  await awayAndBack();
  await waitFor(() => expect(screen.queryByText(/ship it and add the tracking/)).toBeNull());
});

it('offers nothing for an order that its buyer has cancelled with the courier', async () => {
  await open(MARCOS_ORDER);
  await screen.findByText(/^Courier assigned/);
  await sandbox.actAs('marco', 'PUT', '/market/order', { orderId: MARCOS_ORDER });
  // This push concerns the courier, yet the order has to be loaded again too, since the cancelled
  // state is its own.
  await act(async () => emitForegroundPush({ type: 'ZIBBO', kind: 'zibbo_drive_seller' }));
  await screen.findByText('Cancelled');
  expect(screen.queryByRole('button', { name: 'Fulfil' })).toBeNull();
});

it('leaves an order to its courier, who is known only after the seller has begun to ship it', async () => {
  // Held from the start, so the page opens without knowing of a courier and offers to ship.
  const answer = await sandbox.holdAnswer('GET zibbo-drive/orders/:id');
  await open(MARCOS_ORDER);
  await tapButton('Fulfil');
  await screen.findByRole('button', { name: 'Mark as shipped' });
  await act(answer);
  await screen.findByText(/^Courier assigned/);
  // Once the courier is known, the sheet already open has to go, or the order would be sent twice.
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Mark as shipped' })).toBeNull());
});

// Each row gives the fields, then whether the seller may cancel and may ship. A fulfilled order
// can still be shipped, which is how its tracking is corrected. Lower-case 'pending' can be
// cancelled but not shipped, so the spelling matters. With its single unit cancelled, an order
// allows neither.
it.each([
  [{}, true, true],
  [{ orderStatus: 'pending' }, true, false],
  [{ orderStatus: 'FULFILLED', trackingStatus: 'DELIVERING' }, false, true],
  [{ orderStatus: 'Canceled' }, false, false],
  [{ productOrder: [{ id: 1, isCancelled: true }] }, false, false],
  [{ isShipment: true }, false, true],
])('offers to cancel and to ship an order with %j: %s, %s', (fields, mayCancel, mayShip) => {
  const order = anOrder(fields);
  expect([sellerCanCancel(order), canFulfil(order)]).toEqual([mayCancel, mayShip]);
});

// Product 2 stands in two entries and has two cancelled units, so both drop out and 12.5 is left.
// The discount of 15 is capped at that: 12.5 - 12.5 + 4.5 = 4.5.
it('counts only what is still ordered, and never below zero', () => {
  const order = anOrder({
    discount: 15,
    deliveryFee: 4.5,
    products: [entry(1, 12.5), entry(2, 20), entry(2, 30)],
    productOrder: [
      { id: 11, productId: 1 },
      { id: 12, productId: 2, isCancelled: true },
      { id: 13, productId: 2, isCancelled: true },
    ],
  });
  expect(billOf(order)).toEqual({ subtotal: 12.5, discount: 12.5, deliveryFee: 4.5, total: 4.5 });
  // The sole product left carries the whole total, delivery included.
  expect(shareOfTotal(order.products[0]!, billOf(order))).toBe(4.5);
  expect(activeProducts(order).map(({ product }) => product.id)).toEqual(['1']);
  // Two entries of the same product get different units, 12 and 13, not the first one twice.
  expect(unitsOf(order, order.products.slice(1))).toEqual(['12', '13']);
});

it('words the delivery by the seller within 120 letters', () => {
  // The spaces at both ends check that the note is trimmed before it is cut.
  const parcel = { courier: '', trackingNumber: '', trackingUrl: '', note: ` ${'x'.repeat(200)} ` };
  // With a courier, empty fields give no tracking at all; a seller delivering in person needs none
  // of them.
  expect(trackingOf({ ...parcel, method: 'courier' })).toBeUndefined();
  // The words and the separator take 26 characters, which leaves 120 - 26 = 94 for the note.
  expect(trackingOf({ ...parcel, method: 'self' })?.shippingCompany).toBe(
    `Delivered by the seller · ${'x'.repeat(94)}`,
  );
  // A note of spaces counts as none, so the separator goes as well.
  expect(trackingOf({ ...parcel, note: ' ', method: 'self' })?.shippingCompany).toBe(
    'Delivered by the seller',
  );
});
