/*
 * Runs the buyer's list of refund requests against the sandbox: what each card asks for, how
 * return tracking is saved, how a request is cancelled, and how the search reaches older rows. A
 * test signs in, sets up what the service answers, renders the list and lets it settle before it
 * presses anything. Changes from elsewhere are made through `sandbox.actAs` and announced with
 * `emitForegroundPush`, upon which the screen loads again. Lost, dropped and held requests stand
 * for a poor connection, and their set-up must come before the press or push that sends them.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { Order } from '@/core/api/Order';
import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { readList } from '@/lib/read';
import { readMarketOrder } from '@/market/orders/MarketOrder';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { RefundedProducts } from './RefundedProducts';

const sandbox = setUpSandbox();

/**
 * Asks the service directly and not the screen, so it sees the state as it is at that moment. It
 * answers the first match among up to 50 requests, or undefined if none has the status.
 */
async function findRefund(status: string) {
  type Refunds = { data: { id: number; refundStatus: string }[] };
  const { data } = await sandbox.actAs<Refunds>('ava', 'GET', '/market/order/refunded?limit=50');
  return data.find(({ refundStatus }) => refundStatus === status)?.id;
}

it('shows a return parcel as saved when only the answer got lost', async () => {
  await signInAs(sandbox);
  await render(<RefundedProducts />, { wrapper: onScreen });
  await settle(sandbox);
  // `getByText` throws when nothing matches, so this line is a check by itself: the hint is there
  // before the parcel is saved and must be gone afterwards.
  screen.getByText(/add the return tracking\.$/);
  await press('Add return tracking');
  await fireEvent.changeText(screen.getByLabelText('Courier'), 'BRT');
  await fireEvent.changeText(screen.getByLabelText('Tracking number'), 'BRT42');
  // The service saves the parcel, but the app never hears of it. The sheet then looks the request
  // up, finds the same parcel on it and reports success, which is why a single toast about saving
  // is expected.
  await sandbox.lose('POST shipment/refund/:id');
  await press('Save tracking');
  await waitFor(() => expect(screen.queryByLabelText('Courier')).toBeNull());
  expect(screen.queryByRole('button', { name: 'Add return tracking' })).toBeNull();
  expect(screen.queryByText(/add the return tracking\.$/)).toBeNull();
  expect(device.toasts).toEqual(['Return tracking saved']);
  await settle(sandbox);
});

it('asks for nothing back where the seller refunds a file', async () => {
  // A real purchase comes first, because whether a request is for a file is told by its order. The
  // made-up request below points to that order by `orderId` and product name.
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 523, total_qty: 1 });
  await sandbox.actAs('ava', 'POST', '/market/order', { payWith: 'USDC' });
  await signInAs(sandbox);
  const [order] = readList(await Order.getAllOrders(), readMarketOrder);
  const book = { productName: 'The Lighthouse Year', refundStatus: 'ACCEPTED', orderId: order?.id };
  await sandbox.answer('GET order/refunded', { data: [{ ...book, id: 1 }] });
  // Holding the orders back shows the card in the state in between: the request is there, but
  // nothing tells yet what kind of item it is. It must not ask for the item then, and it says that
  // nothing goes back once the orders are released.
  const release = await sandbox.hold('GET order/my-orders');
  await render(<RefundedProducts />, { wrapper: onScreen });
  await screen.findByText('The Lighthouse Year');
  expect(screen.queryByText(/^Send the item back/)).toBeNull();
  await act(release);
  await screen.findByText(/^There is nothing to send back/);
  expect(screen.queryByRole('button', { name: 'Add return tracking' })).toBeNull();
  await settle(sandbox);
});

it('asks nobody to send back what never arrived', async () => {
  await signInAs(sandbox);
  // The request names no order and no product, so the reason alone has to decide.
  const lost = { id: 1, refundStatus: 'ACCEPTED', refundReason: 'The shipping never arrived' };
  await sandbox.answer('GET order/refunded', { data: [lost] });
  await render(<RefundedProducts />, { wrapper: onScreen });
  await screen.findByText(/^There is nothing to send back/);
  expect(screen.queryByRole('button', { name: 'Add return tracking' })).toBeNull();
  await settle(sandbox);
});

it('asks for a printed book back, also where a file belongs to it or its e-book was bought along, but not for the e-book', async () => {
  await signInAs(sandbox);
  // All items share one name, so the name cannot settle which one is refunded. Order a has a
  // printed book with a file attached. In b nothing tells the e-book and the print apart, and the
  // book is asked for. In c the statuses show that the e-book is the refunded one. That makes two
  // buttons, for a and b.
  const print = { productName: 'The Lighthouse Year', shipping: 'Yes' };
  const orders = [
    { id: 'a', productOrder: [{ ...print, id: 1, digitalFile: { fileName: 'year.pdf' } }] },
    {
      id: 'b',
      productOrder: [
        { ...print, id: 2, shipping: 'Digital' },
        { ...print, id: 3 },
      ],
    },
    {
      id: 'c',
      productOrder: [
        { ...print, id: 4, shipping: 'Digital', refundStatus: 'ACCEPTED' },
        { ...print, id: 5, refundStatus: 'NOTREQUESTED' },
      ],
    },
  ];
  // The second argument of `map` is the index, so orders a, b and c get the requests 1, 2 and 3.
  const data = orders.map(({ id: orderId }, id) => ({
    ...print,
    id: id + 1,
    refundStatus: 'ACCEPTED',
    orderId,
  }));
  await sandbox.answer('GET order/my-orders', { data: orders });
  await sandbox.answer('GET order/refunded', { data });
  await render(<RefundedProducts />, { wrapper: onScreen });
  await settle(sandbox);
  expect(screen.getAllByRole('button', { name: 'Add return tracking' })).toHaveLength(2);
});

it('asks for the printed book alone where its e-book is refunded along', async () => {
  await signInAs(sandbox);
  const book = { productName: 'The Lighthouse Year', refundStatus: 'ACCEPTED' };
  // Both pieces have the same name and are both accepted, so neither of these tells the requests
  // apart, but the amounts do. 9.9 is the e-book's `defaultPrice`, and 21.5 is the print's
  // `price`, which has to win over its `defaultPrice` of 24.
  const productOrder = [
    { ...book, id: 1, shipping: 'Digital', defaultPrice: 9.9 },
    { ...book, id: 2, shipping: 'Yes', price: 21.5, defaultPrice: 24 },
  ];
  await sandbox.answer('GET order/my-orders', { data: [{ id: 'a', productOrder }] });
  const data = [9.9, 21.5].map((usd, id) => ({ ...book, id: id + 1, orderId: 'a', usd }));
  await sandbox.answer('GET order/refunded', { data });
  await render(<RefundedProducts />, { wrapper: onScreen });
  await settle(sandbox);
  expect(screen.getAllByRole('button', { name: 'Add return tracking' })).toHaveLength(1);
  expect(screen.getAllByText(/^There is nothing to send back/)).toHaveLength(1);
});

it('asks nobody to send back an e-book that the seller accepts next to a mug, before its order has told', async () => {
  await signInAs(sandbox);
  const [mug, book] = ['Mug', 'The Lighthouse Year'].map((productName, id) => ({
    id: id + 1,
    orderId: 'a',
    productName,
    refundStatus: 'ACCEPTED',
  }));
  // The order already has the book as accepted, while the first list of requests still has it as
  // requested. Only the mug is to be sent back at this point.
  const productOrder = [mug, { ...book, shipping: 'Digital' }];
  await sandbox.answer('GET order/my-orders', { data: [{ id: 'a', productOrder }] }, { times: 2 });
  await sandbox.answer('GET order/refunded', { data: [mug, { ...book, refundStatus: 'REQUESTED' }] });
  await render(<RefundedProducts />, { wrapper: onScreen });
  await screen.findByText(/^Send the item back/);

  // Held before the push, so that the reloaded list shows both as accepted while the orders are
  // still on their way. Just one card may ask for its item in that gap: the mug, not the book that
  // nothing is known about yet.
  const release = await sandbox.hold('GET order/my-orders');
  await sandbox.answer('GET order/refunded', { data: [mug, book] });
  await act(async () => emitForegroundPush({ type: '6' }));
  await waitFor(() => expect(screen.getAllByText('Accepted')).toHaveLength(2));
  expect(screen.getAllByText(/^Send the item back/)).toHaveLength(1);
  await act(release);
  await screen.findByText(/^There is nothing to send back/);
  await settle(sandbox);
});

it('tells the requests for two sizes of a product apart', async () => {
  await signInAs(sandbox);
  const shoe = { productName: 'Sneaker', refundStatus: 'REQUESTED' };
  // Name and status are the same, which leaves size and colour as the only visible difference
  // between the cards.
  const data = [
    { ...shoe, id: 1, sizeValue: '41', colorValue: 'Navy' },
    { ...shoe, id: 2, sizeValue: '42', colorValue: '#e53935' },
  ];
  await sandbox.answer('GET order/refunded', { data });
  await render(<RefundedProducts />, { wrapper: onScreen });
  await settle(sandbox);
  expect(screen.getByText('Navy · 41')).toBeOnTheScreen();
  // What was picked on the wheel has no name, and is drawn.
  expect(screen.getByText('· 42')).toBeOnTheScreen();
});

it('calls no courier saved that was corrected after a lost answer, and never arrived', async () => {
  await signInAs(sandbox);
  await render(<RefundedProducts />, { wrapper: onScreen });
  await settle(sandbox);
  await press('Add return tracking');
  // Another courier is saved with the same number while the sheet is open. The corrected courier
  // is then sent with `drop`, so it never reaches the service. The lookup finds DHL with BRT42,
  // and the matching number must not pass for BRT having been saved.
  const arrived = { shippingCompany: 'DHL', shipmentTrackingNumber: 'BRT42' };
  await sandbox.actAs('ava', 'POST', `/market/shipment/refund/${await findRefund('ACCEPTED')}`, arrived);
  await fireEvent.changeText(screen.getByLabelText('Courier'), 'BRT');
  await fireEvent.changeText(screen.getByLabelText('Tracking number'), 'BRT42');
  await sandbox.drop('POST shipment/refund/:id');
  await press('Save tracking');
  await waitFor(() => expect(device.toasts).toEqual(["Couldn't save the tracking."]));
  await settle(sandbox);
});

it('no longer asks whether to cancel a request that the seller has just accepted', async () => {
  await signInAs(sandbox);
  await render(<RefundedProducts />, { wrapper: onScreen });
  await settle(sandbox);
  await press('Cancel request');
  await screen.findByText('Cancel this request?');
  // The seller accepts while the question is open. The reload after the push finds a status other
  // than REQUESTED, and that closes the sheet without a press.
  const id = await findRefund('REQUESTED');
  await sandbox.actAs('sofia', 'PUT', `/market/order/refunds/${id}`, { message: 'Sorry', amount: 5 });
  await act(async () => emitForegroundPush({ type: '3' }));
  await waitFor(() => expect(screen.queryByText('Cancel this request?')).toBeNull());
  await settle(sandbox);
});

it('asks for no return parcel any more once the money is back', async () => {
  await signInAs(sandbox);
  await render(<RefundedProducts />, { wrapper: onScreen });
  await settle(sandbox);
  await press('Add return tracking');
  // The refund is completed with no parcel entered. The open sheet has to close after the reload,
  // since the request no longer waits for one.
  await sandbox.actAs('sofia', 'PUT', `/market/refund-received/${await findRefund('ACCEPTED')}`);
  await act(async () => emitForegroundPush({ type: '6' }));
  await waitFor(() => expect(screen.queryByLabelText('Courier')).toBeNull());
});

// In both cases the request is already cancelled on the service while the app's own attempt brings
// no plain success. The second entry is a function so that its id is looked up inside the test,
// when the sandbox has its requests.
it.each([
  ['only the answer got lost', () => sandbox.lose('DELETE order/refunds/:id')],
  [
    'another phone has cancelled it',
    async () => sandbox.actAs('ava', 'DELETE', `/market/order/refunds/${await findRefund('REQUESTED')}`),
  ],
])('says that a request is cancelled when %s', async (_, happen) => {
  await signInAs(sandbox);
  await render(<RefundedProducts />, { wrapper: onScreen });
  await settle(sandbox);
  // The card and the sheet have a button of the same name, and `at(-1)` takes the last one. The
  // first press opens the sheet; the second confirms in it, after `happen` has changed the
  // situation.
  const cancel = () => fireEvent.press(screen.getAllByRole('button', { name: 'Cancel request' }).at(-1)!);
  await cancel();
  await happen();
  await cancel();
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Cancel request' })).toBeNull());
  expect(device.toasts).toEqual(['Refund request cancelled']);
  await settle(sandbox);
});

it('keeps what was typed for one parcel until it is saved, and out of the next', async () => {
  const sent = (id: number) => ({ id, refundStatus: 'ACCEPTED', productName: `Mug ${id}` });
  // Answered twice, once for each visit of the screen. The two requests differ in id, which is
  // what the typed text is kept by.
  await sandbox.answer('order/refunded', { data: [sent(1), sent(2)] }, { times: 2 });
  await signInAs(sandbox);
  const visit = async () => {
    const view = await render(<RefundedProducts />, { wrapper: onScreen });
    await settle(sandbox);
    return view;
  };
  const left = await visit();
  const open = (place: number) =>
    fireEvent.press(screen.getAllByRole('button', { name: 'Add return tracking' })[place]!);
  const number = () => screen.getByLabelText('Tracking number');
  await open(0);
  await fireEvent.changeText(number(), 'BRT42');
  await press('Close');
  await open(1);
  expect(number()).toHaveDisplayValue('');
  await press('Close');
  // The whole screen goes away here, so text that comes back on the next visit cannot have been
  // held by the component.
  await left.unmount();
  await visit();
  await open(0);
  expect(number()).toHaveDisplayValue('BRT42');
});

it('finds a request that is older than those that the list has loaded', async () => {
  // The full stop ends each name so that '3.' fits 'Mug 3.' and 'Mug 43.', but not 'Mug 30.'.
  const asked = (count: number) => ({
    data: Array.from({ length: count }, (_, place) => ({ id: place + 1, productName: `Mug ${place + 1}.` })),
  });
  // The answers follow the growing limit of 20, 40 and 60. The first two are full, so more may
  // follow; the third has 45 rows for a limit of 60, which ends the loading after three requests.
  // 'Mug 43.' is only in the last.
  await sandbox.answer('order/refunded', asked(20));
  await sandbox.answer('order/refunded', asked(40));
  await sandbox.answer('order/refunded', asked(45), { times: Infinity });
  await signInAs(sandbox);
  await render(<RefundedProducts />, { wrapper: onScreen });
  await screen.findByText('Mug 1.');
  await fireEvent.changeText(screen.getByPlaceholderText('Search products'), '3.');
  await screen.findByText('Mug 43.');
  await settle(sandbox);
  expect(await sandbox.requests('order/refunded')).toHaveLength(3);
});
