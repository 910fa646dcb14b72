import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { Order } from '@/core/api/Order';
import { readList } from '@/lib/read';
import { readMarketOrder } from '@/market/orders/MarketOrder';
import { onScreenWith } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { RefundPage } from './RefundPage';

const sandbox = setUpSandbox();

it('asks for the product that the buyer picks out of an order of several', async () => {
  await signInAs(sandbox);
  const orders = readList(await Order.getAllOrders(), readMarketOrder);
  const order = orders.find(
    ({ orderStatus, productOrder = [] }) => orderStatus === 'DELIVERED' && productOrder.length > 1,
  );
  const [first, second] = order?.productOrder ?? [];
  const productOrder = [
    { ...first, variantColor: 'Red' },
    { ...first, id: second?.id, variantColor: 'Blue' },
  ];
  const params = { productData: productOrder[0], mainData: { ...order, productOrder } };
  await render(<RefundPage />, { wrapper: onScreenWith(params) });

  await fireEvent.press(screen.getByRole('radio', { name: `${first?.productName} · Blue` }));
  await fireEvent.press(screen.getByRole('radio', { name: 'The product is damaged' }));
  await press('Send request');
  await waitFor(async () =>
    expect(await sandbox.requests('POST order/:id/return')).toMatchObject([
      { path: expect.stringContaining(`/${second?.id}/`) },
    ]),
  );
});
