/*
 * Runs the order client against a sandbox server: buying, reading as buyer and as seller,
 * cancelling and receiving. The helpers buy as ava and read her balance, while calls through Order
 * act for whoever signInAs signed in last. Two small tables check the display id and money
 * formatting without the sandbox.
 */
import { Order } from '@/core/api/Order';
import { money2 } from '@/core/format/money/amounts';
import { readList, readRecord } from '@/lib/read';
import { CheckoutApi } from '@/market/checkout/client/CheckoutApi';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { readMarketOrder } from './MarketOrder';
import { orderDisplayId } from './orderDisplayId';

const sandbox = setUpSandbox();

const ADDRESS = { addressId: '1', shippingMethods: [{}] };

async function balance() {
  const answer = readRecord(await sandbox.actAs('ava', 'GET', '/api/wallet-offline/balances'));
  return Number(readRecord(answer.data).rAVUD);
}

const myOrders = async () => readList(await Order.getAllOrders(), readMarketOrder);

/**
 * Fills the cart one product at a time, then places a single checkout for all of it, which may
 * book several orders.
 */
async function buy(...productIds: number[]) {
  for (const productId of productIds)
    await sandbox.actAs('ava', 'POST', '/market/cart', { productId, total_qty: 1 });
  await CheckoutApi.placeOrder({ ...ADDRESS, payWith: 'USDC' });
}

// The blank tracking number counts as none, so the id loses its dashes, 7f3e12ab9c0d, and its last
// six characters are shown in capitals. An empty id gives six dashes.
it.each([
  [{ trackingNumber: '  ', id: '7f3e-12ab-9c0d' }, 'AB9C0D'],
  [{ trackingNumber: '12345', id: '1' }, '12345'],
  [{ trackingNumber: '', id: '' }, '------'],
])('shows %j as %s', (order, text) => expect(orderDisplayId(order)).toBe(text));

it.each([
  ['12.5', '12.50'],
  [null, '0.00'],
  ['abc', '0.00'],
])('writes %j as %s', (value, text) => expect(money2(value)).toBe(text));

it('books one order for each store, which only its own people see in full', async () => {
  await signInAs(sandbox);
  await buy(501, 512);
  // The order booked for 512 is listed before the one for 501, though 501 went into the cart
  // first.
  const [plant, mug] = await myOrders();
  expect([plant, mug]).toMatchObject([
    { orderStatus: 'PENDING', totalAmount: 17.12, productOrder: [{ productId: '512' }] },
    { orderStatus: 'PENDING', totalAmount: 27.92, productOrder: [{ storeName: 'Terra Ceramics' }] },
  ]);

  // Sofia can read the mug order, where the subtotal 25.92 and the delivery fee 2 make up the
  // total of 27.92. The plant order answers her with 403.
  await signInAs(sandbox, 'sofia');
  expect(readMarketOrder(await Order.getOrderDetailsSeller(mug?.id ?? ''))).toMatchObject({
    userName: 'ava',
    deliveryFee: 2,
    address: { city: 'Milano', country: 'Italy' },
    products: [{ total_qty: 1, product: { name: 'Stoneware mug', subtotal: 25.92 } }],
  });
  await expect(Order.getOrderDetailsSeller(plant?.id ?? '')).rejects.toMatchObject({
    response: { status: 403 },
  });
});

it('gives the money back once for a cancelled order, and none for a shipped one', async () => {
  await signInAs(sandbox);
  // Taken before the purchase, so an equal balance at the end means that the charge came back
  // exactly once, even after the second cancel was refused with 409.
  const before = await balance();
  await buy(501);
  const [order] = await myOrders();
  const body = { orderId: order?.id ?? '' };
  await Order.cancelOrder(body);
  await expect(Order.cancelOrder(body)).rejects.toMatchObject({ response: { status: 409 } });

  expect(await balance()).toBe(before);
  expect((await myOrders())[0]).toMatchObject({ orderStatus: 'CANCELLED', isCancelled: true });

  await buy(501);
  await sandbox.settle('ava', 'The seller ships it');
  const [shipped] = await myOrders();
  expect(shipped).toMatchObject({ orderStatus: 'FULFILLED', trackingStatus: 'DELIVERING' });
  await expect(Order.cancelOrder({ orderId: shipped?.id ?? '' })).rejects.toMatchObject({
    response: { data: { code: 'ORDER_ALREADY_SHIPPED' } },
  });
  // Receiving takes the id of a line, while cancelling takes the id of the order.
  await Order.receivedOrder(shipped?.productOrder?.[0]?.id ?? '');
  expect((await myOrders())[0]).toMatchObject({ orderStatus: 'DELIVERED' });
});
