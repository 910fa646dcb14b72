/*
 * Plays taps on a product's heart against a sandbox server and checks that the heart on screen and
 * the server's record agree afterwards. `showProduct` signs in, reads one product and renders
 * `useHeart` for it; the taps then work on that same product record, while `onServer` fetches the
 * page anew.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { invariant } from 'es-toolkit';

import { store } from '@/core/store/store';
import { fetchProductPage } from '@/market/product/details/fetchProductPage';
import { useWishlist } from '@/market/product/wishlist/useWishlist';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { useHeart } from './hearts';
import { getProductsList } from './productActions';
import { toggleWishlist } from './toggleWishlist';

const sandbox = setUpSandbox();
const ID = '501';
const onServer = async () => Boolean((await fetchProductPage(ID)).details.isWishlist);

/**
 * Signing in comes first, because the wishlist belongs to a member. The details are read once, so
 * a later change of the heart comes from what the hook hears and not from a fresh read.
 */
async function showProduct() {
  await act(() => signInAs(sandbox));
  const { details } = await fetchProductPage(ID);
  const { result } = await renderHook(() => useHeart(details));
  return { details, heart: result };
}

test('a heart outlives a list that was asked for before the tap, and empties again at the next', async () => {
  const { details, heart } = await showProduct();
  expect(heart.current).toBe(false);
  // Holding the answer lets the list be asked for before the tap and arrive after it, with a flag
  // that is out of date by then.
  const release = await sandbox.hold('GET products');
  const loading = store.dispatch(getProductsList());
  await act(() => toggleWishlist(details));
  await act(async () => {
    await release();
    await loading;
  });
  expect([heart.current, await onServer()]).toEqual([true, true]);

  await act(() => toggleWishlist(details));
  expect([heart.current, await onServer()]).toEqual([false, false]);
});

test('a double tap counts once, and a refusal takes the heart back', async () => {
  const { details, heart } = await showProduct();
  // Both calls start before either has ended. If both counted, the second would undo the first, so
  // a filled heart after the second round shows that one was ignored.
  const tapTwice = () => Promise.all([toggleWishlist(details), toggleWishlist(details)]);
  // The refusal meets the first round only; the second one is expected to succeed.
  await sandbox.fail('POST wishlist/:id');
  await act(tapTwice);
  expect([heart.current, await onServer()]).toEqual([false, false]);
  await act(tapTwice);
  expect([heart.current, await onServer()]).toEqual([true, true]);
});

test('a heart whose answer got lost holds, and the next tap empties it', async () => {
  const { details, heart } = await showProduct();
  // Here the server does the work and only its answer goes missing, which is why `onServer` is
  // expected to be true.
  await sandbox.lose('POST wishlist/:id');
  await act(() => toggleWishlist(details));
  expect([heart.current, await onServer()]).toEqual([true, true]);
  await act(() => toggleWishlist(details));
  expect([heart.current, await onServer()]).toEqual([false, false]);
});

test('a heart that another phone has filled stays on the wishlist when it is filled here', async () => {
  const { details, heart } = await showProduct();
  // The product gets onto the wishlist while the heart here is still empty. The tap must therefore
  // ask for a filled heart; a request that merely flipped the server's state would take the
  // product off again.
  await sandbox.actAs('ava', 'POST', `/market/wishlist/${ID}`, { currency: 'QVR' });
  await act(() => toggleWishlist(details));
  expect([heart.current, await onServer()]).toEqual([true, true]);
});

test('a removal from the wishlist empties the heart on the cards', async () => {
  const { details, heart } = await showProduct();
  await act(() => toggleWishlist(details));
  const { result } = await renderHook(useWishlist, { wrapper: onScreen });
  await waitFor(() => expect(result.current.list.data).toBeDefined());
  const entry = result.current.list.data?.find(({ productId }) => productId === ID);
  invariant(entry, 'Not on the wishlist');
  // The removal runs through the wishlist's own hook, not through `toggleWishlist`, and the heart
  // has to hear of it all the same.
  await act(async () => result.current.remove(entry));
  await waitFor(() => expect(heart.current).toBe(false));
});
