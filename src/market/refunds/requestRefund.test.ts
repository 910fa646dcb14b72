/*
 * Plays one refund through a lost answer in the sandbox, where the order of the calls is the test.
 * The first request arrives but its answer is lost, and the look at the orders is dropped too, so
 * that call has to throw.
 */
import { Order } from '@/core/api/Order';
import { readList } from '@/lib/read';
import { readMarketOrder } from '@/market/orders/MarketOrder';
import { hasRefund } from '@/market/orders/orderRules';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { requestRefund } from './requestRefund';

const sandbox = setUpSandbox();

it('finds the request that arrived although its answer got lost, and takes it for none with another reason', async () => {
  await signInAs(sandbox);
  const orders = readList(await Order.getAllOrders(), readMarketOrder);
  const delivered = orders.filter(({ orderStatus }) => orderStatus === 'DELIVERED');
  const line = delivered.flatMap(({ productOrder = [] }) => productOrder).find((item) => !hasRefund(item))!;
  const ask = (reason: string) => requestRefund(line.id, reason);
  const refusal = { response: { status: 409 } };

  await sandbox.lose('POST order/:id/return');
  await sandbox.drop('GET order/my-orders');
  await expect(ask('Too late')).rejects.toThrow();
  await expect(ask('Damaged')).rejects.toMatchObject(refusal);
  // The same reason as the lost attempt lets this one resolve. The next is refused, since the
  // doubt is settled by then.
  await ask('Too late');
  await expect(ask('Too late')).rejects.toMatchObject(refusal);
});
