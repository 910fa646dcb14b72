/*
 * Renders the buy sheet against the sandbox server and presses it as a buyer would. The tests
 * check what is shown for a bare product id, how much goes into the cart, and that double taps and
 * lost answers do not add a product twice. They compare the toasts that the buyer sees with the
 * cart requests that the sandbox received. Most wait for the stock line first, because the details
 * load after the sheet opens.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit';

import { DOUBLE_TAP_MS } from '@/lib/lastTap';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { ProductBuySheet } from './ProductBuySheet';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox));

const onClose = jest.fn();
/**
 * The product is passed with its id alone, so the name, the stock and the options on screen have
 * to come from the server.
 */
const open = (id: string) =>
  render(<ProductBuySheet product={{ id }} visible onClose={onClose} />, { wrapper: withStore });

it.each([
  ['501', 'Stoneware mug'],
  ['538', 'Travel flask, 750 ml'],
])('tells what is sold where the post holds only the id %s', async (id, name) => {
  await open(id);
  expect(await screen.findByText(name)).toBeOnTheScreen();
});

it('adds no more than the stock', async () => {
  await open('501');
  await screen.findByText('In stock · 3');
  // Four presses outrun the stock of 3, so the total_qty of 3 below shows the limit and not the
  // number of presses.
  for (let tap = 0; tap < 4; tap++) await fireEvent.press(screen.getByLabelText('Increase quantity'));
  await fireEvent.press(screen.getByText('Add to cart'));

  await waitFor(() => expect(device.toasts).toEqual(['Added to cart']));
  expect(await sandbox.requests('POST cart')).toMatchObject([{ body: { total_qty: 3, currency: 'QVR' } }]);
});

it('adds one piece by a double tap, however soon the answer to the first comes', async () => {
  await open('501');
  await screen.findByText('In stock · 3');
  const tap = (timestamp: number) =>
    fireEvent.press(screen.getByRole('button', { name: 'Add to cart' }), {
      nativeEvent: { pageX: 200, pageY: 700, timestamp },
    });
  // entries() gives the pairs 0, 1000 and 1, 2000, so the first round starts without a delay and
  // the second waits for DOUBLE_TAP_MS.
  for (const [taps, timestamp] of [1000, 2000].entries()) {
    // Until the buyer can have seen that the last one is done.
    await delay(taps * DOUBLE_TAP_MS);
    await tap(timestamp);
    await waitFor(() => expect(device.toasts).toHaveLength(taps + 1));
    // The second press of the pair comes after the toast, when the first request is done, but its
    // timestamp is only 150 ms later. It must therefore be known as a double tap by its time, and
    // not by a request that is still running.
    await tap(timestamp + 150);
  }
  // Four presses in two pairs make two requests: each pair counts once, and the later pair is a
  // purchase of its own.
  expect(await sandbox.requests('POST cart')).toHaveLength(2);
});

it('adds once what got no answer', async () => {
  await open('501');
  await screen.findByText('In stock · 3');
  const add = () => fireEvent.press(screen.getByText('Add to cart'));
  // GET cart is lost along with the POST, so the cart cannot be read either to learn whether the
  // piece went in, and the buyer is told of a failure.
  await loseForGood(sandbox, 'POST cart', 'GET cart', add);
  await waitFor(() => expect(device.toasts).toEqual(["Couldn't add to cart"]));
  await add();
  await waitFor(() => expect(device.toasts.at(-1)).toBe('Added to cart'));
  // The second press ends in success without another POST: the first one had reached the cart.
  expect(await sandbox.requests('POST cart')).toHaveLength(1);
});

it('adds no second piece on top of one that got no answer when the buyer takes more', async () => {
  await open('501');
  await screen.findByText('In stock · 3');
  const add = () => fireEvent.press(screen.getByText('Add to cart'));
  await loseForGood(sandbox, 'POST cart', 'GET cart', add);
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  // The quantity now differs from that of the lost request. Even so, the next press must not send
  // the larger amount on top; the toast tells the buyer that the first try went through.
  await fireEvent.press(screen.getByLabelText('Increase quantity'));
  await add();
  await waitFor(() => expect(device.toasts.at(-1)).toMatch(/^Your first try went through/));
  expect(await sandbox.requests('POST cart')).toHaveLength(1);
});

it('leads to the options of a product whose details are still on their way', async () => {
  // Holding the details back lets BUY NOW be pressed before the sheet knows that this product has
  // options. After the release it must close without having put anything into the cart.
  const release = await sandbox.hold('GET products/:id');
  await open('502');
  await fireEvent.press(screen.getByText('BUY NOW'));
  await release();
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(await sandbox.requests('POST cart')).toEqual([]);
});

it.each([
  ['502', 'CHOOSE OPTIONS'],
  ['514', 'OUT OF STOCK'],
  // Deleted since the post that shows it.
  ['999', 'OUT OF STOCK'],
])('offers no quantity for product %s', async (id, button) => {
  // Waiting for the button makes sure that the details have been dealt with; before that, the
  // missing quantity would prove nothing. A price of 0.00 must not appear either.
  await open(id);
  await screen.findByText(button);
  expect(screen.queryByText('Quantity')).toBeNull();
  expect(screen.queryByText(/0\.00/)).toBeNull();
});
