/*
 * Runs the refund screens of seller and buyer against a sandbox server and checks what is shown,
 * sent and paid. A test usually signs in, takes a request from the sandbox, renders a screen with
 * it as route data and presses its buttons. Requests can be dropped, lost, failed or answered by
 * hand, and actAs lets another person act on the server meanwhile. The last test needs no screen
 * and checks the order prices alone.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { Order } from '@/core/api/Order';
import { readFailure } from '@/core/http/readFailure';
import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { readList, readRecord } from '@/lib/read';
import { RefundedProducts } from '@/market/refunds/RefundedProducts';
import { readRefundRequest } from '@/market/refunds/RefundRequest';
import * as navigation from '@/navigation/navigate';
import { device } from '@/testing/device';
import { onScreen, onScreenWith } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { calculateTotalOrderPrice, entryPrice } from './details/orderPrices';
import { WalletCard } from './details/WalletCard';
import { OrderRefund } from './OrderRefund';
import { RequestedRefund } from './RequestedRefund';

const sandbox = setUpSandbox();

/**
 * Asks as whoever is signed in, so signInAs has to come first; it reads one page of up to 50.
 */
const requests = async (status: string) =>
  readList(await Order.getRefundedProductsByStatusRequested(status, 1, 50), readRefundRequest);

/** In dollars, wherever ava has it. */
async function balance() {
  const wallet = readRecord(await sandbox.actAs('ava', 'GET', '/api/wallet-offline/balances'));
  const gifts = readRecord(await sandbox.actAs('ava', 'GET', '/api/giftcards/spendable'));
  const { rAVUD, vCVQ } = readRecord(wallet.data);
  // vCVQ counts a hundred to the dollar, so 10, 250 and 5 add up to 17.5. Summing all three makes
  // the check independent of where a refund lands.
  return Number(rAVUD) + Number(vCVQ) / 100 + Number(readRecord(gifts.data).usd);
}

it('keeps the seller’s words when the decision fails, and grants the whole amount once', async () => {
  await signInAs(sandbox, 'sofia');
  const request = (await requests('REQUESTED')).find(({ userId }) => userId === '1')!;
  // The price is overridden so that the amount sent at the end can be recognised as the whole
  // 12.75, not a part of it.
  await render(<OrderRefund />, { wrapper: onScreenWith({ data: { ...request, price: 12.75 } }) });
  await settle(sandbox);
  expect(screen.getByText(/^Accepting doesn’t pay the buyer yet/)).toBeOnTheScreen();
  await press('Accept the refund');
  await press('Done');
  expect(device.toasts).toEqual(['Please fill the reason']);

  await fireEvent.changeText(screen.getByLabelText('Message'), 'Send it back, please');
  // Only the decision is dropped, and the screen can say for certain that it failed; the message
  // must survive for another try.
  await sandbox.drop('PUT order/refunds/:id');
  await press('Done');
  await waitFor(() => expect(device.toasts).toContain('Refund Not Done.'));
  expect(screen.getByLabelText('Message')).toHaveDisplayValue('Send it back, please');

  // With the next two requests dropped, whatever they are, the outcome cannot be known, and the
  // wording has to admit it.
  await sandbox.drop('*', { times: 2 });
  await press('Done');
  await waitFor(() => expect(device.toasts.at(-1)).toBe('No answer came, so this may have gone through.'));

  // Here the server takes the decision and only its answer is lost, so the screen must still end
  // in success.
  await sandbox.lose('PUT order/refunds/:id');
  await press('Done');
  await waitFor(() => expect(screen.queryByLabelText('Message')).toBeNull());
  // Three toasts came before: the missing reason, the failure and the unknown outcome.
  expect(device.toasts.slice(3)).toEqual(['Accepted']);
  const sent = (await sandbox.requests('PUT order/refunds/:id')).at(-1);
  expect(sent?.body).toEqual({
    message: 'Send it back, please',
    status: 'ACCEPTED',
    amount: 12.75,
    count: 1,
  });
});

it('shows no handle of a buyer who has no username yet', async () => {
  await signInAs(sandbox, 'sofia');
  const [request] = await requests('REQUESTED');
  // The user comes back with an id alone, so a handle would be a bare @ or one with undefined
  // behind it.
  await sandbox.answer('GET user/:id', { data: { user: { id: request!.userId } } });
  await render(<OrderRefund />, { wrapper: onScreenWith({ data: request }) });
  await settle(sandbox);
  expect(screen.queryByText(/^@/)).toBeNull();
});

it('calls no wallet empty that could not be read', async () => {
  await signInAs(sandbox, 'sofia');
  await sandbox.fail('GET user/balances');
  await render(<WalletCard />, { wrapper: onScreen });
  await settle(sandbox);
  // A failed read must not pass for a balance of 0; the trailing space keeps amounts such as $0.50
  // out of the match.
  expect(screen.queryByText(/^\$0 /)).toBeNull();
});

it('shows the buyer the decision while the list of refunds is open', async () => {
  await signInAs(sandbox, 'sofia');
  const { id, orderId } = (await requests('REQUESTED')).find(({ userId }) => userId === '1')!;
  // The request is looked up as the seller, then the buyer signs in, since it is her list that is
  // rendered.
  await signInAs(sandbox, 'ava');
  await render(<RefundedProducts />, { wrapper: onScreen });
  await settle(sandbox);
  // Counted first, as the list may already hold rejected rows; only the increase by one matters.
  const before = screen.queryAllByText('Rejected').length;
  await sandbox.actAs('sofia', 'PUT', `/market/order/refunds/${id}/reject`, { message: 'It was worn' });
  await act(() => emitForegroundPush({ type: 'ZIBBO', kind: 'refund_rejected', orderId }));
  await waitFor(() => expect(screen.getAllByText('Rejected')).toHaveLength(before + 1));
});

it('shows the seller a new request while the list of requests is open', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<RequestedRefund />, { wrapper: onScreen });
  await settle(sandbox);
  // Exactly one more read is expected, so a push that reloaded twice would fail too.
  const count = (await sandbox.requests('GET order/refundedseller')).length;
  await act(() => emitForegroundPush({ type: 'ZIBBO', kind: 'refund_new' }));
  await settle(sandbox);
  expect(await sandbox.requests('GET order/refundedseller')).toHaveLength(count + 1);
});

it('lists also the requests of a large shop that are older than the fifty newest', async () => {
  await signInAs(sandbox, 'sofia');
  const all = Array.from({ length: 51 }, (_, id) => ({ id: id + 1, productName: `Vase ${id + 1}` }));
  // The two answers are used in turn: a full first page of 50, then all 51, so Vase 51 only
  // appears after the second read.
  await sandbox.answer('GET order/refundedseller', all.slice(0, 50));
  await sandbox.answer('GET order/refundedseller', all);
  await render(<RequestedRefund />, { wrapper: onScreen });
  await screen.findByText('Vase 1');
  // The pattern matches any placeholder, and getBy throws on more than one match, so the search
  // bar must be the only such field.
  await fireEvent.changeText(screen.getByPlaceholderText(/./), 'Vase 51');
  await press('Search further');
  expect(await screen.findByText('Vase 51')).toBeOnTheScreen();
});

it('pays a returned item back once, when it has arrived', async () => {
  await signInAs(sandbox, 'sofia');
  const accepted = (await requests('ACCEPTED')).find(
    ({ userId, receiveStatus }) => userId === '1' && receiveStatus === 'PENDING',
  )!;
  const before = await balance();
  await Order.updatetRefundedProducts(accepted.id);
  // The refusal is turned into a value, so the test goes on to compare the balance after both
  // calls; paying twice would show as double the amount.
  const again = await Order.updatetRefundedProducts(accepted.id).catch(readFailure);

  expect(again).toMatchObject({ code: 'REFUND_NOT_ACCEPTED' });
  expect((await balance()) - before).toBeCloseTo(accepted.usd, 2);
});

it('says in words that a dead line kept a returned item from being paid back, and pays it back after a lost answer', async () => {
  await signInAs(sandbox, 'sofia');
  const back = jest.spyOn(navigation, 'goBack').mockReturnValue(undefined);
  const data = (await requests('ACCEPTED')).find(({ receiveStatus }) => receiveStatus === 'PENDING');
  await render(<OrderRefund />, { wrapper: onScreenWith({ data }) });
  await sandbox.drop('PUT refund-received/:id');
  await press('I have received the item');
  await waitFor(() => expect(device.toasts).toEqual(['Your decision was not sent. Please try again.']));
  expect(back).not.toHaveBeenCalled();

  // A lost answer counts as done: the screen goes back and adds no second toast.
  await sandbox.lose('PUT refund-received/:id');
  await press('I have received the item');
  await waitFor(() => expect(back).toHaveBeenCalledTimes(1));
  expect(device.toasts).toHaveLength(1);
});

it('pays back what never arrived without waiting for a parcel', async () => {
  await signInAs(sandbox, 'sofia');
  // Clears the calls an earlier test may have left on the same spy, which would upset the count of
  // one.
  const back = jest.spyOn(navigation, 'goBack').mockReset();
  const accepted = (await requests('ACCEPTED')).find(({ receiveStatus }) => receiveStatus === 'PENDING');
  const data = { ...accepted, refundReason: 'The shipping never arrived', ShipmentRefund: null };
  await render(<OrderRefund />, { wrapper: onScreenWith({ data }) });
  expect(screen.queryByRole('button', { name: 'View the return parcel' })).toBeNull();
  expect(screen.queryByRole('button', { name: 'I have received the item' })).toBeNull();
  await press('Pay the buyer back');
  await waitFor(() => expect(back).toHaveBeenCalledTimes(1));
});

it('has no seller wait for the parcel of a file, of which the request does not tell', async () => {
  await signInAs(sandbox, 'sofia');
  const accepted = (await requests('ACCEPTED')).find(({ receiveStatus }) => receiveStatus === 'PENDING');
  const note = /no parcel to wait for/;
  const open = async (change: object) =>
    render(<OrderRefund />, { wrapper: onScreenWith({ data: { ...accepted, ...change } }) });
  const { unmount } = await open({ ShipmentRefund: null });
  expect(screen.getByText(note)).toBeOnTheScreen();
  await unmount();
  await open({ ShipmentRefund: { shippingCompany: 'BRT', shipmentTrackingNumber: '1', trackingUrl: '' } });
  expect(screen.queryByText(note)).toBeNull();
  await settle(sandbox);
});

it.each([
  ['Accept the refund', 'Refund Not Done.'],
  ['Reject the refund', 'This request has already been answered.'],
])(
  'leaves a request that another phone has decided at "%s", for the list that tells how',
  async (decide, told) => {
    await signInAs(sandbox, 'sofia');
    const back = jest.spyOn(navigation, 'goBack').mockReset();
    const [data] = await requests('REQUESTED');
    await render(<OrderRefund />, { wrapper: onScreenWith({ data }) });
    await settle(sandbox);
    // The other phone decides the opposite way: it rejects before Accept is pressed, and accepts
    // before Reject is.
    const other = decide.startsWith('Accept') ? '/reject' : '';
    const decision = { message: 'Decided', amount: data?.price, status: 'ACCEPTED', count: 1 };
    await sandbox.actAs('sofia', 'PUT', `/market/order/refunds/${data?.id}${other}`, decision);
    await press(decide);
    await fireEvent.changeText(screen.getByLabelText('Message'), 'Send it back, please');
    await press('Done');
    await waitFor(() => expect(back).toHaveBeenCalledTimes(1));
    expect(device.toasts).toEqual([told]);
  },
);

it('asks nobody to refuse a refund again that its buyer has taken back meanwhile', async () => {
  await signInAs(sandbox, 'sofia');
  const data = (await requests('REQUESTED')).find(({ userId }) => userId === '1');
  await render(<OrderRefund />, { wrapper: onScreenWith({ data }) });
  await press('Reject the refund');
  await fireEvent.changeText(screen.getByLabelText('Message'), 'It was worn');
  // Withdrawn after the message is typed but before Done, so the open screen still holds a request
  // that is gone.
  await sandbox.actAs('ava', 'DELETE', `/market/order/refunds/${data?.id}`);
  await press('Done');
  await waitFor(() => expect(device.toasts).toEqual(['Refund Not Proceed.']));
});

it('values a variant by its own price, in the entry as in the total', () => {
  const product = { id: '1', name: '', image: '', store: { name: '' }, colorValue: '', sizeValue: '' };
  const entry = (price: object, total_qty?: number, productVariantCombination = '') => ({
    product: { ...product, ...price },
    productVariantCombination,
    total_qty,
    currency: 'QVR',
  });
  const variant = entry({ price: 5.5, defaultPrice: 9 }, 2, '77');
  // 2 units at the variant's 5.5 make 11; the default price would have made 18.
  expect(entryPrice(variant)).toBe(11);
  expect(entryPrice(entry({ subtotal: 10 }))).toBe(0);
  // 0.1 times 3 gives 0.30000000000000004 in floating point; with 11 added, rounding to cents
  // brings it to 11.3.
  expect(calculateTotalOrderPrice([entry({ subtotal: 0.1 }, 3), variant])).toBe(11.3);
});
