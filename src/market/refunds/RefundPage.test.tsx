/*
 * Renders the refund form on a delivered order from the sandbox and checks which item each request
 * names and when the step about shipping back shows. `open` signs in, reshapes the order's first
 * two lines and hands them over as route params. It has to run first, since `ask` picks a reason
 * and sends on the screen that it rendered. `askedFor` then reads the ids out of the request paths
 * that the sandbox recorded.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { Order } from '@/core/api/Order';
import { readList } from '@/lib/read';
import { readMarketOrder } from '@/market/orders/MarketOrder';
import { onScreenWith } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { RefundPage } from './RefundPage';

const sandbox = setUpSandbox();

/** Opens it on an order of two pieces of one product, and answers the ids of both. */
async function open(colours: [string, string], isDigital = false) {
  await signInAs(sandbox);
  const orders = readList(await Order.getAllOrders(), readMarketOrder);
  const order = orders.find(
    ({ orderStatus, productOrder = [] }) => orderStatus === 'DELIVERED' && productOrder.length > 1,
  );
  const [first, second] = order?.productOrder ?? [];
  // The second piece is a copy of the first under its own id, so the two differ in id and colour.
  // `isDigital` is overridden on the first alone, which lets a test switch from a file to the
  // other piece.
  const productOrder = [
    { ...first, variantColor: colours[0], isDigital },
    { ...first, id: second?.id, variantColor: colours[1] },
  ];
  const params = { productData: productOrder[0], mainData: { ...order, productOrder } };
  await render(<RefundPage />, { wrapper: onScreenWith(params) });
  return [first?.id, second?.id];
}

async function ask() {
  await fireEvent.press(screen.getByRole('radio', { name: 'The product is damaged' }));
  await press('Send request');
  await settle(sandbox);
}

/**
 * The id stands just before the closing `return`, so a path that ends in `/order/7/return` gives
 * '7'.
 */
const askedFor = async () =>
  (await sandbox.requests('POST order/:id/return')).map(({ path }) => path.split('/').at(-2));

it('asks for the product that the buyer picks out of an order of several', async () => {
  const [, blue] = await open(['Red', 'Blue']);
  await fireEvent.press(screen.getByRole('radio', { name: / · Blue$/ }));
  await ask();
  expect(await askedFor()).toEqual([blue]);
});

it('asks for the next piece of a product when its buyer comes back from the first', async () => {
  // Without colours the two rows read the same and none is picked here. The second `ask` reaches
  // the other piece only because the page takes an id off the offer once it has been sent.
  const ids = await open(['', '']);
  await ask();
  await ask();
  expect(await askedFor()).toEqual(ids);
});

it('asks nobody to ship back what came as a file', async () => {
  await open(['Red', 'Blue'], true);
  expect(screen.queryByText(/ship the item back/)).toBeNull();
  await fireEvent.press(screen.getByRole('radio', { name: / · Blue$/ }));
  expect(screen.getByText(/ship the item back/)).toBeOnTheScreen();
});

it('asks nobody to ship back what never arrived', async () => {
  await open(['Red', 'Blue']);
  expect(screen.getByText(/ship the item back/)).toBeOnTheScreen();
  await fireEvent.press(screen.getByRole('radio', { name: 'The shipping never arrived' }));
  expect(screen.queryByText(/ship the item back/)).toBeNull();
});
