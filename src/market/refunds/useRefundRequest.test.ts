/*
 * Drives the function that the hook returns through a lost answer in the sandbox. One rendered
 * hook serves all the calls, because its memory of the loss lives in a ref and has to carry over
 * from call to call.
 */
import { renderHook } from '@testing-library/react-native';

import { Order } from '@/core/api/Order';
import { readList } from '@/lib/read';
import { readMarketOrder } from '@/market/orders/MarketOrder';
import { hasRefund } from '@/market/orders/orderRules';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { RECORDED, useRefundRequest } from './useRefundRequest';

const sandbox = setUpSandbox();

it('finds the request that arrived although its answer got lost', async () => {
  await signInAs(sandbox);
  const orders = readList(await Order.getAllOrders(), readMarketOrder);
  const delivered = orders.filter(({ orderStatus }) => orderStatus === 'DELIVERED');
  const line = delivered.flatMap(({ productOrder = [] }) => productOrder).find((item) => !hasRefund(item))!;
  const { current: ask } = (await renderHook(() => useRefundRequest(line.id))).result;

  await sandbox.lose('POST order/:id/return');
  await sandbox.drop('GET order/my-orders');
  // The orders cannot be read here, so the doubt remains and the error comes through.
  await expect(ask('Too late')).rejects.toThrow();
  // Now the orders show the refund, which clears the doubt; the last call is therefore refused
  // outright.
  expect(await ask('Too late')).toBe(RECORDED);
  await expect(ask('Too late')).rejects.toMatchObject({ response: { status: 409 } });
});
