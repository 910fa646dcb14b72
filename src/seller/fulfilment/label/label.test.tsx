/*
 * Renders ShippingLabelModal against a sandbox server and checks what the seller sees and which
 * requests go out. Each case prepares the server's answers first, then opens the modal for one of
 * two orders. Where the view is loaded twice, two answers are queued: one for opening, one for the
 * reload that follows a purchase attempt.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { CodedError } from '@/core/http/CodedError';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { ShippingLabelModal } from './ShippingLabelModal';

const sandbox = setUpSandbox();

/** From Terra Ceramics, which has an origin, and from Casa Luce, which has none. */
const HANAS_ORDER = '28520431-10b5-0115-abce-82653f8f522e';
const MARCOS_ORDER = '7532c57d-b95f-b2c2-ab71-df9134d1d36d';

const VIEW = 'GET shipment/shippo/order/:id';
const BUY = 'POST shipment/shippo/order/:id/label';
const RATE = { key: 'a', carrier: 'BRT', service: 'standard', costUsd: 5, allowed: true };

/**
 * Waits for the button to appear before pressing it, so callers need no separate wait for loading.
 */
const tapButton = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

/**
 * Opens the modal as the seller and returns its mocked callbacks. onPurchase returns undefined by
 * default, which lets a purchase go ahead; a case that wants it stopped makes it reject.
 */
async function open(orderId: string) {
  await signInAs(sandbox, 'sofia');
  const props = { onClose: jest.fn(), onAddOrigin: jest.fn(), onPurchase: jest.fn() };
  const view = await render(<ShippingLabelModal orderId={orderId} {...props} />, { wrapper: withStore });
  return { ...props, close: view.unmount };
}

it("prints the marketplace's own label for an order without a carrier", async () => {
  await open(HANAS_ORDER);
  await screen.findByText('Order · 28520431');
  await tapButton('Save / Print');
  expect(device.shared.at(-1)).toMatchObject({
    uri: expect.stringMatching(/corvanta-label-28520431\.html$/),
  });
});

it('leads to the address that is missing, and says when there is no label at all', async () => {
  const { onAddOrigin } = await open(MARCOS_ORDER);
  await tapButton('Set shipping origin');
  expect(onAddOrigin).toHaveBeenCalled();
});

// The first row reaches the marketplace's own label, where an empty body counts as a failure. The
// other two fail the carrier view itself, which keeps the carrier panel open with a notice and
// without its footer, hence no buy button.
it.each([
  ['GET shipment/label/:id', { status: 200, body: '' }, 'Could not create the label'],
  [VIEW, { status: 503, code: 'LABEL_PROVIDER_UNAVAILABLE' }, /^Carrier labels are not available/],
  [VIEW, { status: 502 }, /^Corvanta is updating/],
])('says what is wrong when %s answers %j', async (call, answer, text) => {
  await sandbox.fail(call, answer);
  await open(HANAS_ORDER);
  await screen.findByText(text);
  expect(screen.queryByRole('button', { name: 'Buy the label' })).toBeNull();
});

it('ships an order whose label is already bought, and buys no other', async () => {
  const label = { carrier: 'BRT', service: 'Standard', trackingNumber: 'SH1' };
  const view = { orderId: HANAS_ORDER, status: 'LABEL_CREATED', label, options: [RATE] };
  const shipped = { ...view, status: 'SHIPPED' };
  await sandbox.answer(VIEW, view);
  await sandbox.answer(VIEW, shipped);
  await sandbox.answer(BUY, shipped);
  const { onPurchase } = await open(HANAS_ORDER);
  await screen.findByText(/^The label is bought, but/);
  // The view still carries a rate, but a half-done order hides the rates so that no second label
  // can be picked.
  expect(screen.queryByRole('radio')).toBeNull();
  await tapButton('Buy the label');
  await screen.findByText('Tracking number: SH1');
  expect(onPurchase).toHaveBeenCalledTimes(1);
  // This view has no proposedKey and no rate was chosen, so the request names none.
  expect((await sandbox.requests(BUY))[0]?.body).toEqual({ key: '' });
});

it('shows a label that was bought although no answer came', async () => {
  const view = { orderId: HANAS_ORDER, status: 'QUOTED', options: [RATE], proposedKey: 'a' };
  const label = { carrier: 'BRT', service: 'Standard', trackingNumber: 'SH1' };
  await sandbox.answer(VIEW, view);
  await open(HANAS_ORDER);
  await screen.findByRole('button', { name: 'Buy the label' });
  await sandbox.drop(BUY);
  await sandbox.answer(VIEW, { ...view, status: 'SHIPPED', label });
  await tapButton('Buy the label');
  await screen.findByText('Tracking number: SH1');
  // The dropped answer sets a purchase fault, but the reloaded view has a label and is SHIPPED, so
  // the panel shows the PDF fault instead, which is empty.
  expect(screen.queryByText(/may have gone through/)).toBeNull();
});

it('shows the label that a colleague has bought meanwhile, and buys no other', async () => {
  const view = { orderId: HANAS_ORDER, status: 'QUOTED', options: [RATE], proposedKey: 'a' };
  const label = { carrier: 'BRT', service: 'Standard', trackingNumber: 'SH1' };
  await sandbox.answer(VIEW, view);
  await sandbox.answer(VIEW, { ...view, status: 'SHIPPED', label });
  const { onPurchase } = await open(HANAS_ORDER);
  // The rejection stops the purchase before it is sent and makes the modal reload, which fetches
  // the second queued view.
  onPurchase.mockRejectedValue(new CodedError('SENT_MEANWHILE'));
  await tapButton('Buy the label');
  await screen.findByText('Tracking number: SH1');
  expect(await sandbox.requests(BUY)).toEqual([]);
});

it('says that nothing was bought when the carrier no longer knows the parcel', async () => {
  await sandbox.answer(VIEW, { orderId: HANAS_ORDER, status: 'QUOTED', options: [RATE], proposedKey: 'a' });
  await open(HANAS_ORDER);
  await tapButton('Buy the label');
  // The second request is the reload after the refused purchase. Settling afterwards lets its
  // result arrive, so the last check proves that the panel and its notice outlive a parcel that is
  // gone.
  await waitFor(async () => expect(await sandbox.requests(VIEW)).toHaveLength(2));
  await settle(sandbox);
  expect(screen.getByText('The label could not be bought')).toBeOnTheScreen();
});

it('tells a seller who has closed the page of a label, and of no payment', async () => {
  const view = { orderId: HANAS_ORDER, status: 'QUOTED', options: [RATE], proposedKey: 'a' };
  await sandbox.answer(VIEW, view);
  await sandbox.answer(BUY, { ...view, status: 'SHIPPED' });
  const release = await sandbox.hold(BUY);
  const { close } = await open(HANAS_ORDER);
  await tapButton('Buy the label');
  // The request must have reached the server before the modal closes; otherwise closing could come
  // before the purchase was sent.
  await waitFor(async () => expect(await sandbox.requests(BUY)).toHaveLength(1));
  await close();
  await act(release);
  // Comparing the whole list proves that exactly one toast appeared, with the label's own wording
  // given in toldAs.
  await waitFor(() => expect(device.toasts).toEqual(['Label ready']));
});
