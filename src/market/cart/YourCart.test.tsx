/*
 * Runs the cart screen against a sandbox server and checks what a buyer sees when requests are
 * lost, held back or overtaken by other changes. `actAs` changes the server directly, behind the
 * screen's back, while presses go through the app. The tests mostly fix an order of events: they
 * hold or break a request, wait until it has been sent or the screen has caught up, and only then
 * let it go on.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit';

import { evict } from '@/core/session/evict';
import { addLineToCart, handleAddToCart } from '@/market/product/cartActions';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { readProduct } from '@/market/product/readProduct';
import * as navigation from '@/navigation/navigate';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { fetchCartLines } from './fetchCartLines';
import { YourCart } from './YourCart';

/**
 * Shared by the tests of this file. Each of them signs in first.
 */
const sandbox = setUpSandbox();

it('shows what the cart holds when only the answer to a change got lost', async () => {
  await signInAs(sandbox);
  const size = { productId: 508, productVariantCombinationId: 50802 };
  await sandbox.actAs('ava', 'POST', '/market/cart', { ...size, total_qty: 1 });
  await render(<YourCart />, { wrapper: onScreen });
  await settle(sandbox);
  // A new quantity goes out as a `DELETE` too, with the wanted total, so this loses the answer to
  // the press on plus. The change has reached the server all the same, hence the 2 items.
  await sandbox.lose('DELETE cart');
  await press('Increase quantity');
  await settle(sandbox);
  expect(screen.getByText(/^2 ITEMS/)).toBeOnTheScreen();

  await sandbox.lose('DELETE cart');
  await press('Remove');
  // The dialog's confirming button has the same name as the card's. It comes later in the tree, so
  // the last match is the one that confirms.
  await fireEvent.press(screen.getAllByRole('button', { name: 'Remove' }).at(-1)!);
  await settle(sandbox);
  expect(screen.queryByRole('button', { name: 'Increase quantity' })).toBeNull();
  // The buyer must not be told of a failure when the change did take effect.
  expect(device.alerts.open).toEqual([]);
});

it.each(['Remove', 'Save for later'])(
  'does not call "%s" failed where another phone has emptied the cart first',
  async (change) => {
    await signInAs(sandbox);
    await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 501, total_qty: 1 });
    await render(<YourCart />, { wrapper: onScreen });
    await settle(sandbox);
    const { cartdata } = await sandbox.actAs<{ cartdata: { id: number }[] }>('ava', 'GET', '/market/cart');
    // Empties the cart on the server only. The screen still shows the line, so the next press
    // changes something that is gone.
    await sandbox.actAs('ava', 'DELETE', `/market/cart?cartItemId=${cartdata[0]?.id}&total_qty=0`);
    // The name is matched at its end, and the first match is the card's own button. Only a removal
    // then asks for confirmation.
    await fireEvent.press(screen.getAllByRole('button', { name: new RegExp(`${change}$`) })[0]!);
    if (change === 'Remove') await fireEvent.press(screen.getAllByRole('button', { name: 'Remove' }).at(-1)!);
    await screen.findByText('Your cart is empty');
    expect(device.alerts.open).toEqual([]);
  },
);

it('opens a wholesale item as such, and offers no wishlist for it, from which nobody could buy it', async () => {
  await signInAs(sandbox);
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 538, total_qty: 1 });
  await render(<YourCart />, { wrapper: onScreen });
  await settle(sandbox);
  // Replaced so that the press opens no screen and its parameters can be read.
  const opened = jest.spyOn(navigation, 'navigate').mockReturnValue(undefined);
  await fireEvent.press(screen.getByRole('button', { name: /flask/ }));
  // The cart was given the number 538, but the app passes ids on as text.
  expect(opened.mock.lastCall?.[1]).toMatchObject({ data: { id: '538' }, bigBuy: true });
  expect(screen.queryByRole('button', { name: 'Save for later' })).toBeNull();
});

it.each([
  ['a card', () => handleAddToCart(readProduct({ id: 501 }) as ProductRecord)],
  ['its page', () => void addLineToCart({ productId: '501', total_qty: 1 })],
])('is not called empty while what was tapped on %s is on its way into it', async (_from, add) => {
  await signInAs(sandbox);
  const answers = async () => (await sandbox.requests('GET cart')).filter(({ isInWork }) => !isInWork).length;
  const release = await sandbox.hold('POST /market/cart');
  add();
  await render(<YourCart />, { wrapper: onScreen });
  // Two reads of the cart have been answered while the `POST` is still held. The screen then knows
  // an empty cart, which is just when it could wrongly say so.
  await waitFor(async () => expect(await answers()).toBe(2));
  // Gives a wrong message time to appear. Checked at once, its absence would prove little.
  await act(() => delay(100));
  expect(screen.queryByText('Your cart is empty')).toBeNull();
  // Has to be in place before the `POST` is released. It stretches the moment when the product has
  // been added but the cart has not been read again, and the empty message must not show then
  // either.
  const releaseCart = await sandbox.hold('GET cart', { times: 2 });
  await act(release);
  await act(() => delay(100));
  expect(screen.queryByText('Your cart is empty')).toBeNull();
  await act(releaseCart);
  await screen.findByText(/^1 ITEM/);
});

it('lets nobody pay before it shows what is on its way into it', async () => {
  await signInAs(sandbox);
  // Puts a line in the cart beforehand, so there is something to pay for and the button is
  // disabled for the pending product alone.
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 512, total_qty: 1 });
  const release = await sandbox.hold('POST /market/cart');
  void addLineToCart({ productId: '501', total_qty: 1 });
  await render(<YourCart />, { wrapper: onScreen });
  await screen.findByText(/^1 ITEM/);
  const checkout = () => screen.getByRole('button', { name: 'Checkout' });
  expect(checkout()).toBeDisabled();
  await act(release);
  await screen.findByText(/^2 ITEMS/);
  expect(checkout()).toBeEnabled();
});

it('shows what came into it before anybody looked, where it was opened in the background', async () => {
  await signInAs(sandbox);
  const release = await sandbox.hold('POST /market/cart');
  const adding = addLineToCart({ productId: '501', total_qty: 1 });
  await act(async () => device.app.setState('background'));
  await render(<YourCart />, { wrapper: onScreen });
  // The first read must be over before the product gets in. Otherwise it could already contain the
  // product, and the test would pass without a later read.
  await waitFor(async () =>
    expect(await sandbox.requests('GET /market/cart')).toContainEqual(
      expect.objectContaining({ isInWork: false }),
    ),
  );
  await act(() => delay(100));
  await act(release);
  // Waits for the adding to end while the app is still in the background, so the return to the
  // front comes strictly after it.
  await act(() => adding);
  await act(async () => device.app.setState('active'));
  await screen.findByText(/^1 ITEM/);
});

it('lets go of a product that was deleted while the cart was open', async () => {
  await signInAs(sandbox);
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 501, total_qty: 1 });
  await render(<YourCart />, { wrapper: onScreen });
  await screen.findByRole('button', { name: 'Increase quantity' });
  await sandbox.actAs('sofia', 'DELETE', '/market/products', { productIds: [501] });
  await press('Increase quantity');
  await screen.findByText('Your cart is empty');
  // The array has to match in length too, so exactly one alert is open.
  expect(device.alerts.open).toMatchObject([{ message: "Couldn't update the quantity." }]);
});

it.each([
  ['Save for later', /empty/i],
  ['Increase quantity', /^2 ITEMS/],
])('shows what came of "%s" to a buyer who has left and come back meanwhile', async (change, shown) => {
  await signInAs(sandbox);
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 501, total_qty: 1 });
  const button = () => screen.findByRole('button', { name: new RegExp(`${change}$`) });
  // Both changes, the move to the wishlist as well as the quantity, send a `DELETE` to the cart.
  const release = await sandbox.hold('DELETE cart');
  const left = await render(<YourCart />, { wrapper: onScreen });
  await fireEvent.press(await button());
  // Leaving earlier could unmount the screen before the change was sent.
  await waitFor(async () => expect(await sandbox.requests('DELETE cart')).toHaveLength(1));
  await left.unmount();

  await render(<YourCart />, { wrapper: onScreen });
  // The second screen has pressed nothing itself, so the knowledge that a change is running has to
  // outlive the first one.
  expect(await button()).toBeDisabled();
  await act(release);
  expect(await screen.findByText(shown)).toBeOnTheScreen();
});

it('brings a quantity that others have bought away meanwhile down to what is left', async () => {
  await signInAs(sandbox);
  const size = { productId: 502, productVariantCombinationId: 50202 };
  await sandbox.actAs('ava', 'POST', '/market/cart', { ...size, total_qty: 6 });
  // Lowers the stock to 3 under a cart that already holds 6.
  await sandbox.actAs('amara', 'POST', '/market/products/variant/combination', { ...size, remained: 3 });
  await render(<YourCart />, { wrapper: onScreen });
  await screen.findByText('Only 3 left');
  // A single press leads from 6 straight to 3, because 5 would still be more than the stock.
  await press('Decrease quantity');
  await screen.findByText(/^3 ITEMS/);
  expect(screen.queryByText('Only 3 left')).toBeNull();
  await settle(sandbox);
});

it('keeps the note for the seller when the checkout fails after its buyer has left, also over an expired session', async () => {
  await signInAs(sandbox);
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 501, total_qty: 1 });
  const left = await render(<YourCart />, { wrapper: onScreen });
  await fireEvent.changeText(await screen.findByLabelText('Note for the seller'), 'Please wrap it');
  const breakLine = await sandbox.stall('PUT cart/checkout');
  await press('Checkout');
  // The checkout must be under way before the buyer leaves, and it must fail only after that, so
  // no mounted screen is there to keep the note.
  await waitFor(async () => expect(await sandbox.requests('PUT cart/checkout')).toHaveLength(1));
  await left.unmount();
  await act(breakLine);
  await waitFor(() => expect(device.toasts).toHaveLength(1));

  // Ends the session and signs in again, which the note has to survive as well.
  await act(() => evict('stale_session'));
  await act(() => signInAs(sandbox));
  await render(<YourCart />, { wrapper: onScreen });
  expect(await screen.findByDisplayValue('Please wrap it')).toBeEnabled();
});

it('lets a buyer who has seen here what came of a lost answer add one more', async () => {
  await signInAs(sandbox);
  const mug = { productId: '501', total_qty: 1 };
  let first: Promise<unknown> = Promise.resolve();
  await loseForGood(sandbox, 'POST cart', 'GET cart', async () => {
    // The expectation is attached at once, so the rejection has a handler from the start. It is
    // awaited only after `loseForGood` has finished.
    first = expect(addLineToCart(mug)).rejects.toThrow();
  });
  await first;
  await render(<YourCart />, { wrapper: onScreen });
  // The screen has to show the first mug before the second is added, since seeing it is what
  // settles the lost answer.
  await screen.findByText(/^1 ITEM/);
  await addLineToCart(mug);
  // The quantity of 2 shows that the first mug had arrived although its adding was rejected, and
  // that the second was counted on top.
  expect(await fetchCartLines()).toMatchObject([{ id: expect.stringMatching(/× 2$/) }]);
});
