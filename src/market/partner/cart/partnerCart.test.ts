/*
 * Runs the partner cart against a sandbox: what is stored, what the hook shows, the subtotals and
 * the buy queue. The cart test builds on itself, since the limits, the switch of member and the
 * final removal all work on the lines stored at its start. The other two tests make their own
 * lines and store nothing.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { cartSubtotals } from './cartSubtotals';
import { addToCart, setCartQty, useShopifyCart } from './partnerCart';
import type { PartnerCartLine, PartnerChoiceToBuy } from './PartnerCartLine';
import { useBuyQueue } from './useBuyQueue';

const sandbox = setUpSandbox();

const item = (productId: string, more?: Partial<PartnerChoiceToBuy>): PartnerChoiceToBuy => ({
  productId,
  variantId: 'v',
  title: productId,
  image: null,
  shopName: '',
  choice: '',
  siteUrl: '',
  price: 10,
  currency: 'EUR',
  displayCurrency: '',
  approx: false,
  ...more,
});

async function shownCart() {
  const { result } = await renderHook(useShopifyCart, { wrapper: withStore });
  return result;
}

it('adds to what is stored, within its limits, and keeps each member’s own', async () => {
  await signInAs(sandbox, 'ava');
  for (let id = 0; id < 51; id++) await addToCart(item(`p${id}`));
  // The first round left one p9, so 7 more make 8; the next 6 would make 14 and stop at 10.
  expect(await addToCart(item('p9', { title: 'New title' }), 7)).toBe(8);
  expect(await addToCart(item('p9', { title: 'New title' }), 6)).toBe(10);

  const cart = await shownCart();
  await waitFor(() => expect(cart.current.items).toHaveLength(50));
  // Of p0 to p50 the oldest, p0, fell off the end. Adding p9 again left it in its place, or it
  // would be first here.
  expect(cart.current.items[0]).toMatchObject({ productId: 'p50' });
  expect(cart.current.items.at(-1)).toMatchObject({ productId: 'p1' });
  expect(cart.current.items.find(({ productId }) => productId === 'p9')).toMatchObject({
    title: 'New title',
  });

  await act(() => signInAs(sandbox, 'liam'));
  await waitFor(() => expect(cart.current).toEqual({ items: [], count: 0 }));
  await act(async () => {
    await signInAs(sandbox, 'ava');
    // Nothing has loaded her cart yet when it is changed.
    await setCartQty('p9::v', 0);
  });
  // The 50 stored lines less p9. An edit of the empty list on show would have left none.
  await waitFor(() => expect(cart.current.items).toHaveLength(49));
});

it('adds up each currency by itself', () => {
  const line = (more: Partial<PartnerCartLine>) => ({ ...item('x', more), qty: 3 }) as PartnerCartLine;
  const dollars = { displayPrice: 0.1, displayCurrency: 'usd', approx: true };
  // EUR is 10 × 3 + 1 × 3 = 33, without the unpriced line. 0.1 × 3 gives 0.30000000000000004 in
  // floating point, so 0.3 needs the rounding.
  expect(cartSubtotals([line({}), line(dollars), line({ price: undefined }), line({ price: 1 })])).toEqual([
    { currency: 'EUR', amount: 33, approx: false },
    { currency: 'USD', amount: 0.3, approx: true },
  ]);
});

it('buys as many as the cart says now, for the address that was chosen before', async () => {
  const line = (qty: number) => ({ ...item('x'), key: 'x::v', qty, addedAt: 0, orders: [] });
  const { result } = await renderHook(() => useBuyQueue([]));
  await act(async () => result.current.start([line(1)]));
  await act(async () => {
    result.current.choices.setQuantity(4);
    result.current.choices.setAddressId(7);
  });
  // The 4 chosen by hand gives way to the line's 3.
  await act(async () => result.current.start([line(3)]));
  expect(result.current.choices).toMatchObject({ quantity: 3, addressId: 7 });
});
