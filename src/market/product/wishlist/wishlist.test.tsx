/*
 * Exercises the wishlist screen against a simulated server, above all where answers are lost, held
 * back, refused or overtaken by another tap. A test signs in, renders the screen, arranges how
 * certain calls will fare and presses a button, then compares the server's list, the cart, the
 * toasts or the visible rows with what one single action should have left. The order matters: a
 * fault or hold has to be in place before the press that is to meet it, and a held call is
 * released before the final check. Adding and removing go through the same toggling route, so a
 * removal sent twice would put the product back.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit';

import { Product } from '@/core/api/Product';
import { Wishlist } from '@/core/api/Wishlist';
import { DOUBLE_TAP_MS } from '@/lib/lastTap';
import { readList, readRecord } from '@/lib/read';
import { fetchCartLines } from '@/market/cart/fetchCartLines';
import { YourCart } from '@/market/cart/YourCart';
import { hearts } from '@/market/catalogue/hearts';
import { toggleWishlist } from '@/market/catalogue/toggleWishlist';
import { refreshWishlistCount } from '@/market/catalogue/wishlistCount';
import { fetchProductPage } from '@/market/product/details/fetchProductPage';
import * as navigation from '@/navigation/navigate';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE, settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { Whishlist } from './Whishlist';

const sandbox = setUpSandbox();
/**
 * Hearts and "Save for later" use this route as well, so a hold or fault set under this name also
 * meets calls that add.
 */
const REMOVE = 'POST wishlist/:id';

/**
 * Asks the server instead of counting rows, so a row that has merely vanished from the screen does
 * not pass for a removal. It reads the list itself, so a fault still waiting for that call would
 * meet it too.
 */
const count = async () => readList(await Wishlist.getWishList(), readRecord).length;

it('puts nothing back that was taken off without an answer', async () => {
  await signInAs(sandbox);
  const before = await count();
  await render(<Whishlist />, { wrapper: onScreen });
  await settle(sandbox);
  // Looks the button up again at each press, because the rows move up after a removal and [0] then
  // belongs to another entry.
  const remove = () => fireEvent.press(screen.getAllByRole('button', { name: 'Remove' })[0]!);

  // Both are set on the same call before the press: its answer is lost, and the hold leaves time
  // to make the reading of the list fail as well.
  await sandbox.lose(REMOVE);
  const release = await sandbox.holdAnswer(REMOVE);
  await remove();
  await waitFor(async () => expect(await sandbox.requests(REMOVE)).toHaveLength(1));
  // Neither the look for it nor the list itself.
  await sandbox.fail('GET wishlist', { times: 2 });
  // Only now does the press learn of the loss, when the requests that could clear it up are
  // already due to fail.
  await release();
  await settle(sandbox);
  // The entry is already off on the server. A second toggle would bring the count back to before,
  // so this press has to find out what became of the first.
  await remove();
  await settle(sandbox);
  expect(await count()).toBe(before - 1);

  // This time the list can be read after the loss, so a single press has to do for the second
  // entry.
  await sandbox.lose(REMOVE);
  await remove();
  await settle(sandbox);
  expect(await count()).toBe(before - 2);
  // The empty list says enough.
  expect(device.toasts).not.toContain('true');
});

it('puts nothing back that a slow server takes off only after the time-out', async () => {
  await signInAs(sandbox);
  const before = await count();
  // Read before anything is pressed, so that it is the entry whose button stands at [0].
  const [first] = readList(await Wishlist.getWishList(), readRecord);
  await render(<Whishlist />, { wrapper: onScreen });
  await settle(sandbox);
  const remove = () => fireEvent.press(screen.getAllByRole('button', { name: 'Remove' })[0]!);
  await sandbox.fail(REMOVE, { status: 504 });
  await remove();
  // The first press has to be over and reported before the second one starts, or the two would
  // count as one.
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await settle(sandbox);
  await remove();
  await delay(500);
  // Plays the slow server that carries out the first removal after all. Had the second press sent
  // its own toggle in the meantime, this one would add the entry again and the count would end at
  // before.
  await sandbox.actAs('ava', 'POST', `/market/wishlist/${String(first?.productId)}`, { currency: 'QVR' });
  // Nothing is pressed any more: the row has to go because the screen finds the late removal by
  // itself, which can take longer than the default wait.
  await waitFor(
    () => expect(screen.getAllByRole('button', { name: 'Remove' })).toHaveLength(before - 1),
    PATIENCE,
  );
  expect(await count()).toBe(before - 1);
});

it.each([
  ['Add to cart', 'POST cart', 'Error adding item'],
  ['Remove', REMOVE, 'Error removing item'],
])('says so when the line was dropped on "%s"', async (name, call, text) => {
  await signInAs(sandbox);
  await render(<Whishlist />, { wrapper: onScreen });
  // Drops the named call alone, so the list still loads and there is a button to press.
  await sandbox.drop(call);
  await fireEvent.press((await screen.findAllByRole('button', { name }))[0]!);
  // Comparing the whole array also rules out a second toast.
  await waitFor(() => expect(device.toasts).toEqual([text]));
});

it('shows what an auction stands at, and leads to it where there is nothing for the cart yet', async () => {
  // Replaces the real navigation, so the target can be read from the arguments of the last call
  // and no other screen has to open.
  const opened = jest.spyOn(navigation, 'push').mockReturnValue(undefined);
  await signInAs(sandbox);
  await Wishlist.wishlistAddProduct('510', 'QVR');
  await render(<Whishlist />, { wrapper: onScreen });
  // Its listing says €120, where it began.
  await screen.findByText('€130,00');
  // The newest entry comes first, so [0] is the auction that was just added.
  await fireEvent.press(screen.getAllByRole('button', { name: 'Add to cart' })[0]!);
  await waitFor(() => expect(opened.mock.lastCall?.[1]).toMatchObject({ data: { id: '510' } }));
  await settle(sandbox);
  // Checked after settling, so that a cart request sent along with the navigation would still be
  // noticed.
  expect(await sandbox.requests('POST cart')).toEqual([]);
});

it('leads whoever has won an auction to where it is paid, also once its seller has archived it', async () => {
  const opened = jest.spyOn(navigation, 'push').mockReturnValue(undefined);
  await signInAs(sandbox);
  await Wishlist.wishlistAddProduct('510', 'QVR');
  // Has to be read before the route gets its fixed answer, which is built from this page.
  const page = readRecord(await Product.productDetails('510', { action: false }));
  // Changes nothing but the status, so whatever the page says about the won auction stays as the
  // server gave it.
  const productDetails = { ...readRecord(page.productDetails), status: 'Archived' };
  await sandbox.answer('GET products/:id', { ...page, productDetails }, { times: Infinity });
  await render(<Whishlist />, { wrapper: onScreen });
  await fireEvent.press((await screen.findAllByRole('button', { name: 'Add to cart' }))[0]!);
  await waitFor(() => expect(opened.mock.lastCall?.[1]).toMatchObject({ data: { id: '510' } }));
  // A product that is off sale otherwise brings "Out of stock", which would be wrong for a winner
  // who still has to pay.
  expect(device.toasts).toEqual([]);
  await settle(sandbox);
});

it('orders no shirt without a size, which the heart of a card does not know', async () => {
  await signInAs(sandbox);
  await Wishlist.wishlistAddProduct('502', 'QVR');
  await render(<Whishlist />, { wrapper: onScreen });
  await screen.findByText('Organic cotton T-shirt');
  await settle(sandbox);
  // Loading the list may ask for product pages too, so the number is taken after settling and the
  // press is measured against it.
  const { length } = await sandbox.requests('GET products/:id');
  await fireEvent.press(screen.getAllByRole('button', { name: 'Add to cart' })[0]!);
  // Shows that the press got as far as reading the product. Without this wait the empty list of
  // cart requests below would also pass if the button did nothing.
  await waitFor(async () => expect(await sandbox.requests('GET products/:id')).toHaveLength(length + 1));
  await settle(sandbox);
  expect(await sandbox.requests('POST cart')).toEqual([]);
});

it('moves nothing into the cart a second time that another phone has moved', async () => {
  await signInAs(sandbox);
  const [first] = readList(await Wishlist.getWishList(), readRecord);
  await render(<Whishlist />, { wrapper: onScreen });
  await settle(sandbox);
  const productId = Number(first?.productId);
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId, total_qty: 1 });
  // Together with the line above this is the whole move made elsewhere: into the cart, then off
  // the list. The screen here still shows the row.
  await sandbox.actAs('ava', 'POST', `/market/wishlist/${productId}`, { currency: 'QVR' });
  await fireEvent.press(screen.getAllByRole('button', { name: 'Add to cart' })[0]!);
  await waitFor(() => expect(device.toasts).toEqual(['Item added to cart.']));
  await settle(sandbox);
  // The array has to have exactly one element and its id has to end in "× 1", so a second line
  // fails as well as a second unit.
  expect(await fetchCartLines()).toMatchObject([{ id: expect.stringMatching(/ × 1$/) }]);
  expect(screen.getAllByRole('button', { name: 'Add to cart' })).toHaveLength(1);
});

it('moves an entry once whose buyer has seen in the cart what came of a lost answer', async () => {
  await signInAs(sandbox);
  const { unmount } = await render(<Whishlist />, { wrapper: onScreen });
  await settle(sandbox);
  const add = () => fireEvent.press(screen.getAllByRole('button', { name: 'Add to cart' })[0]!);
  // The item does reach the cart, as "1 ITEM" shows further down, while the buyer is told that
  // adding failed.
  await loseForGood(sandbox, 'POST cart', 'GET cart', async () => add());
  await waitFor(() => expect(device.toasts).toEqual(['Error adding item']));
  await unmount();
  // Opening the cart settles the open question of the lost answer: the buyer has now seen the item
  // there.
  const cart = await render(<YourCart />, { wrapper: onScreen });
  await screen.findByText(/^1 ITEM/);
  await cart.unmount();
  await render(<Whishlist />, { wrapper: onScreen });
  await settle(sandbox);
  // The entry is still on the list. Pressing again has to finish the move without ordering a
  // second unit.
  await add();
  await settle(sandbox);
  expect(await fetchCartLines()).toMatchObject([{ id: expect.stringMatching(/ × 1$/) }]);
});

it('keeps on the list what its seller has taken off sale', async () => {
  await signInAs(sandbox);
  await Wishlist.wishlistAddProduct('561', 'QVR');
  // Counted after the add, so the product that is off sale is included and has to be there still
  // at the end.
  const before = await count();
  await render(<Whishlist />, { wrapper: onScreen });
  await settle(sandbox);
  await fireEvent.press(screen.getAllByRole('button', { name: 'Add to cart' })[0]!);
  await settle(sandbox);
  expect(device.toasts).toEqual(['Out of stock']);
  expect(await count()).toBe(before);
});

it('keeps each size that was saved for later until that very one is taken off', async () => {
  await signInAs(sandbox);
  // Three calls for two sizes: the repeated 50802 must neither make a third entry nor take the
  // second one off, so two rows are expected.
  for (const size of ['50801', '50802', '50802']) await Wishlist.wishlistAddProduct1('508', 'QVR', size);
  await render(<Whishlist />, { wrapper: onScreen });
  await screen.findByText('Size: 41');
  expect(screen.getAllByText(/^Size: /)).toHaveLength(2);
  // The newest comes first.
  await fireEvent.press(screen.getAllByRole('button', { name: 'Remove' })[1]!);
  // 50802 was saved last and stands at [0], so the press at [1] hits 50801. Size 41, which belongs
  // to 50802, has to remain.
  await waitFor(() => expect(screen.getAllByText(/^Size: /)).toHaveLength(1));
  await settle(sandbox);
  expect(screen.getByText('Size: 41')).toBeOnTheScreen();
});

it('calls what was saved for later "In cart" only while that very size is there', async () => {
  await signInAs(sandbox);
  await Wishlist.wishlistAddProduct1('508', 'QVR', '50802');
  // Renders the screen anew for each count, so that every result reflects the cart as it is at
  // that moment. The tags are counted before the unmount, which empties the screen.
  const open = async () => {
    const { unmount } = await render(<Whishlist />, { wrapper: onScreen });
    await screen.findByText('Size: 41');
    await settle(sandbox);
    const tags = screen.queryAllByText('In cart').length;
    await unmount();
    return tags;
  };
  const addSize = (productVariantCombinationId: number) =>
    sandbox.actAs('ava', 'POST', '/market/cart', {
      productId: 508,
      productVariantCombinationId,
      total_qty: 1,
    });
  await addSize(50801);
  // The same product is in the cart, but as 50801, and that must not mark the entry saved as
  // 50802.
  expect(await open()).toBe(0);
  await addSize(50802);
  expect(await open()).toBe(1);
});

it('takes an entry off once, also for whoever leaves and comes back meanwhile', async () => {
  await signInAs(sandbox);
  const before = await count();
  const buttons = () => screen.queryAllByRole('button', { name: 'Remove' });
  // Waits for the full number of rows before pressing, and hands back unmount so that the caller
  // decides when to leave.
  async function openAndRemove() {
    const { unmount } = await render(<Whishlist />, { wrapper: onScreen });
    await waitFor(() => expect(buttons()).toHaveLength(before));
    await fireEvent.press(buttons()[0]!);
    return unmount;
  }
  const release = await sandbox.hold(REMOVE);
  const leave = await openAndRemove();
  await waitFor(async () => expect(await sandbox.requests(REMOVE)).toHaveLength(1));
  // Leaves while the removal is still held, so its result arrives for a screen that no longer
  // exists.
  await leave();
  // The server has not taken the entry off yet, so the reopened list shows all rows and the same
  // entry is pressed a second time.
  await openAndRemove();
  await act(release);
  await waitFor(() => expect(buttons()).toHaveLength(before - 1));
  await settle(sandbox);
  // Two toggles would cancel each other out and leave before, so this proves that the second press
  // joined the first removal.
  expect(await count()).toBe(before - 1);
});

it('shows what came of hearts that were tapped just before it was opened, once they have arrived', async () => {
  await signInAs(sandbox);
  const lamp = readList(await Wishlist.getWishList(), readRecord).find(
    ({ productName }) => productName === 'Dome table lamp',
  );
  // Brings the count up to date before the hearts are tapped. As it ends at the same number, a
  // comparison of counts could not tell that the list has changed.
  await refreshWishlistCount();
  const release = await sandbox.hold(REMOVE, { times: 2 });
  // One comes and one goes, so that there are as many as before.
  for (const id of ['501', String(lamp?.productId)])
    void toggleWishlist((await fetchProductPage(id)).details);
  // Both toggles have to be on their way before the screen opens, so that its first list is still
  // the old one, with the lamp and without the mug.
  await waitFor(async () => expect(await sandbox.requests(REMOVE)).toHaveLength(2));
  await render(<Whishlist />, { wrapper: onScreen });
  await screen.findByText('Dome table lamp');
  await release();
  await screen.findByText('Stoneware mug');
  await waitFor(() => expect(screen.queryByText('Dome table lamp')).toBeNull());
});

it.each(['heart', 'list'])(
  'takes a product off once that is taken off by the %s first, and then by the other',
  async (first) => {
    await signInAs(sandbox);
    const before = await count();
    const [lamp] = readList(await Wishlist.getWishList(), readRecord);
    const { details } = await fetchProductPage(String(lamp?.productId));
    await render(<Whishlist />, { wrapper: onScreen });
    await settle(sandbox);
    // Two ways to take off the same product; reversing the array for "list" makes ways[0] the one
    // that goes first in either case.
    const ways = [
      () => void toggleWishlist(details),
      () => fireEvent.press(screen.getAllByRole('button', { name: 'Remove' })[0]!),
    ];
    if (first === 'list') ways.reverse();
    const release = await sandbox.hold(REMOVE);
    await ways[0]!();
    await waitFor(async () => expect(await sandbox.requests(REMOVE)).toHaveLength(1));
    await ways[1]!();
    // Gives the second way half a second in which it could wrongly send a toggle of its own while
    // the first is held.
    await act(() => delay(500));
    await act(release);
    await settle(sandbox);
    expect(await count()).toBe(before - 1);
  },
);

it('shows the heart filled that puts back what is just being removed', async () => {
  await signInAs(sandbox);
  const before = await count();
  const [lamp] = readList(await Wishlist.getWishList(), readRecord);
  const { details } = await fetchProductPage(String(lamp?.productId));
  await render(<Whishlist />, { wrapper: onScreen });
  await settle(sandbox);
  const release = await sandbox.hold(REMOVE);
  await fireEvent.press(screen.getAllByRole('button', { name: 'Remove' })[0]!);
  await waitFor(async () => expect(await sandbox.requests(REMOVE)).toHaveLength(1));
  void toggleWishlist(details);
  // Keeps the two taps far enough apart to count as two, the first emptying the heart and the
  // second filling it again.
  await act(() => delay(DOUBLE_TAP_MS));
  void toggleWishlist(details);
  await act(release);
  await settle(sandbox);
  // The heart on this phone and the list on the server have to agree: the last tap wins over the
  // removal that was under way before it.
  expect(hearts.latest(details).isWishlist).toBe(true);
  expect(await count()).toBe(before);
});

it.each(['GET products/:id', REMOVE])(
  'removes a product while its heart waits to be emptied, which then puts nothing back (after %s)',
  async (call) => {
    await signInAs(sandbox);
    const before = await count();
    const [lamp] = readList(await Wishlist.getWishList(), readRecord);
    const { details } = await fetchProductPage(String(lamp?.productId));
    await render(<Whishlist />, { wrapper: onScreen });
    await settle(sandbox);
    // Refuses the call for as long as the fault stands, so the heart's removal cannot finish and
    // has to wait.
    await sandbox.fail(call, { status: 429, times: Infinity });
    // Kept and not awaited here, because it cannot complete before the server is restored.
    const heart = toggleWishlist(details);
    await settle(sandbox);
    // "Remove" needs this very route, so the refusal has to end before the press. A refused
    // product page does not stop it, so that fault stays until the entry is gone.
    if (call === REMOVE) await sandbox.restore();
    await fireEvent.press(screen.getAllByRole('button', { name: 'Remove' })[0]!);
    await waitFor(async () => expect(await count()).toBe(before - 1));
    await sandbox.restore();
    await act(() => heart);
    // Counted a second time, because the waiting heart has now run to its end and a late toggle
    // from it would have put the product back.
    expect(await count()).toBe(before - 1);
  },
);

it('takes a product off once whose heart goes out as "Remove" finds the line again', async () => {
  await signInAs(sandbox);
  const before = await count();
  const [lamp] = readList(await Wishlist.getWishList(), readRecord);
  const { details } = await fetchProductPage(String(lamp?.productId));
  await render(<Whishlist />, { wrapper: onScreen });
  await settle(sandbox);
  // Cuts off every market call, so the heart's removal stays pending until the line returns.
  await sandbox.drop('/market/*', { times: Infinity });
  const heart = toggleWishlist(details);
  await settle(sandbox);
  await sandbox.restore();
  // With the line back, the heart and this press both want the same product gone, and only one
  // toggle may reach the server.
  await fireEvent.press(screen.getAllByRole('button', { name: 'Remove' })[0]!);
  await act(() => heart);
  await settle(sandbox);
  expect(await count()).toBe(before - 1);
});

it('says that it could not remove what the heart is to take off once there is a line', async () => {
  await signInAs(sandbox);
  const [lamp] = readList(await Wishlist.getWishList(), readRecord);
  const { details } = await fetchProductPage(String(lamp?.productId));
  await render(<Whishlist />, { wrapper: onScreen });
  await settle(sandbox);
  await sandbox.drop('/market/*', { times: Infinity });
  // Not awaited, since the line stays dead until the test ends.
  void toggleWishlist(details);
  await fireEvent.press(screen.getAllByRole('button', { name: 'Remove' })[0]!);
  await waitFor(() => expect(device.toasts).toEqual(['Error removing item']));
});

it('does not call the list empty while its first heart is on its way', async () => {
  // This member starts with nothing on the list, so the text for an empty list would be due if the
  // pending heart were ignored.
  await signInAs(sandbox, 'liam');
  const release = await sandbox.hold(REMOVE);
  void toggleWishlist((await fetchProductPage('501')).details);
  await waitFor(async () => expect(await sandbox.requests(REMOVE)).toHaveLength(1));
  await render(<Whishlist />, { wrapper: onScreen });
  // The list's answer has to be in first, because the screen could not wrongly call itself empty
  // before that.
  await waitFor(async () =>
    expect(await sandbox.requests('GET wishlist')).toMatchObject([{ isInWork: false }]),
  );
  // Leaves time to draw that answer; checked at once, the missing text would prove nothing.
  await act(() => delay(100));
  expect(screen.queryByText('Your wishlist is empty')).toBeNull();
  await act(release);
  await screen.findByText('Stoneware mug');
});

it('shows what was saved for later in the cart just before it was opened, once that has arrived', async () => {
  await signInAs(sandbox);
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 501, total_qty: 1 });
  const cart = await render(<YourCart />, { wrapper: onScreen });
  const release = await sandbox.hold(REMOVE);
  await fireEvent.press(await screen.findByRole('button', { name: /Save for later$/ }));
  await waitFor(async () => expect(await sandbox.requests(REMOVE)).toHaveLength(1));
  // Closes the cart while the saving is still held, so the wishlist has to pick up a call that
  // another screen began.
  await cart.unmount();
  await render(<Whishlist />, { wrapper: onScreen });
  await screen.findByText('Dome table lamp');
  await release();
  await screen.findByText('Stoneware mug');
  await settle(sandbox);
  // Saving for later also moves the item out of the cart, so no tag from its time there may
  // remain.
  expect(screen.queryByText('In cart')).toBeNull();
});

it('shows what an entry costs by now to whoever takes the phone out again', async () => {
  await signInAs(sandbox);
  const [lamp] = readList(await Wishlist.getWishList(), readRecord);
  await render(<Whishlist />, { wrapper: onScreen });
  await screen.findByText('Dome table lamp');
  await sandbox.answer('GET wishlist', [{ ...lamp, price: 79 }], { times: Infinity });
  // Sending the app to the background and back is all that happens here; the new price has to come
  // without a press or a new render.
  for (const status of ['background', 'active'] as const) await act(async () => device.app.setState(status));
  expect(await screen.findByText('€79,00')).toBeOnTheScreen();
});

it('shows for what was saved without a size what its page asks, also after the seller has changed that', async () => {
  // Acts as the seller and changes the price of one size, 50101, while the buyer's entry names no
  // size.
  const setPrice = (price: number) =>
    sandbox.actAs('sofia', 'POST', '/market/products/variant/combination', {
      productId: 501,
      productVariantCombinationId: 50101,
      price,
      remained: 3,
    });
  await signInAs(sandbox);
  await sandbox.actAs('sofia', 'POST', '/market/products/variant', {
    productId: 501,
    variants: [{ type: 'size', values: ['S', 'M'] }],
  });
  // Set before the product is saved, so the entry has to show 31 at first and 35 after the second
  // change, and not a price kept from the moment of saving.
  await setPrice(31);
  await Wishlist.wishlistAddProduct('501', 'QVR');
  await render(<Whishlist />, { wrapper: onScreen });
  expect(await screen.findByText('€31,00')).toBeOnTheScreen();
  await setPrice(35);
  for (const status of ['background', 'active'] as const) await act(async () => device.app.setState(status));
  expect(await screen.findByText('€35,00')).toBeOnTheScreen();
});
