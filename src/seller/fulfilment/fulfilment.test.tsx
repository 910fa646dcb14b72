import { render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { readMarketOrder } from '@/market/orders/MarketOrder';
import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { OrderDetails } from './OrderDetails';
import { activeProducts, billOf, canFulfil, sellerCanCancel, unitsOf } from './orderRules';
import { trackingOf } from './trackingOf';

const sandbox = setUpSandbox();

const HANAS_ORDER = '28520431-10b5-0115-abce-82653f8f522e';

const anOrder = (fields: object) => readMarketOrder({ id: 'a-1', orderStatus: 'PENDING', ...fields })!;
const entry = (id: number, price: number) => ({ product: { id, price, subtotal: price }, total_qty: 1 });

const tapButton = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

it('ships an order once the carrier and its number are there, and keeps both when the server refuses', async () => {
  await signInAs(sandbox, 'sofia');
  await sandbox.fail('GET order/seller/:id');
  const params = { selectedOrder: { id: HANAS_ORDER }, isSeller: true };
  await render(<OrderDetails />, { wrapper: onScreenWith(params) });
  await tapButton('Try again');

  await tapButton('Fulfil');
  await userEvent.type(screen.getByPlaceholderText('Poste Italiane'), ' GLS ');
  await tapButton('Mark as shipped');
  await screen.findByText('Add the courier and the tracking number');

  await userEvent.type(screen.getByPlaceholderText('AB123456789IT'), 'AB1');
  await sandbox.fail('POST shipment/custom', { body: { message: ['Not a number', 'Too short'] } });
  await tapButton('Mark as shipped');
  await screen.findByText('Not a number');

  await tapButton('Mark as shipped');
  await waitFor(() => expect(device.toasts).toEqual(['Order fulfilled']));
  const sent = (await sandbox.requests('POST shipment/custom')).map(({ body }) => body);
  const parcel = { orderId: HANAS_ORDER, trackingNumber: 'AB1', shippingCompany: 'GLS', trackingUrl: '' };
  expect(sent).toEqual([parcel, parcel]);
});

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
  expect(activeProducts(order).map(({ product }) => product.id)).toEqual(['1']);
  expect(unitsOf(order, order.products.slice(1))).toEqual(['12', '13']);
});

it('words the delivery by the seller within 120 letters', () => {
  const parcel = { courier: '', trackingNumber: '', trackingUrl: '', note: ` ${'x'.repeat(200)} ` };
  expect(trackingOf({ ...parcel, method: 'courier' })).toBeUndefined();
  expect(trackingOf({ ...parcel, method: 'self' })?.shippingCompany).toBe(
    `Delivered by the seller · ${'x'.repeat(94)}`,
  );
  expect(trackingOf({ ...parcel, note: ' ', method: 'self' })?.shippingCompany).toBe(
    'Delivered by the seller',
  );
});
