/*
 * Tests product pages, cart additions and auctions against the sandbox server, with a member
 * signed in before each test. They cover where a page gets its data, how a listing is opened,
 * which ids are refused and how refusals are worded. Toasts and navigation are observed as calls,
 * without drawing a screen.
 */
import * as navigation from '@/navigation/navigate';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import type { Auction } from './auction/Auction';
import { placeBid } from './auction/auctionApi';
import { errMsg, fmtRemaining } from './auction/auctionRules';
import { auctionStr } from './auction/auctionStr';
import { addLineToCart, cartErrorText } from './cartActions';
import { fetchProductPage } from './details/fetchProductPage';
import { openProduct } from './openProduct';
import type { ProductRecord } from './ProductRecord';
import { readProduct } from './readProduct';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox));

it('reads a wholesale listing from its partner data, and an ordinary one from a wholesale list as it is', async () => {
  for (const id of ['538', '501']) {
    // Both ids are asked for as wholesale. The ordinary one must still come back with its name and
    // pictures.
    const { details } = await fetchProductPage(id, { bigBuy: true });
    expect(details.name).not.toBe('');
    expect(details.gallery).not.toEqual([]);
  }
});

it('opens a wholesale listing as such from lists that mix them, since the partner has ids of its own', () => {
  const opened = jest.spyOn(navigation, 'push').mockReturnValue(undefined);
  // Either mark is enough: the flag, or partner data, even when that is an empty object.
  for (const fields of [{ isBigBuy: true }, { productData: {} }, {}])
    openProduct(readProduct({ id: 501, ...fields }) as ProductRecord);
  expect(opened.mock.calls.map(([, params]) => params)).toMatchObject([
    { bigBuy: true },
    { bigBuy: true },
    { bigBuy: false },
  ]);
});

it.each(['', '..', '../cart'])('cannot be steered by the id %j', async (id) => {
  await expect(fetchProductPage(id)).rejects.toThrow();
  // An id such as "../cart" would turn the product's path into the cart's, so the test also makes
  // sure that no such request went out.
  expect(await sandbox.requests('GET cart')).toEqual([]);
});

it('tells a short stock, a push pack and a product that is gone from an added line', async () => {
  // A short stock answers false and shows its own toast, whereas the push pack and the missing
  // product throw and are worded by `cartErrorText`.
  expect(await addLineToCart({ productId: 514, total_qty: 1 })).toBe(false);
  expect(device.toasts).toEqual(['Supply amount not available']);
  expect(await addLineToCart({ productId: 537, total_qty: 1 }).catch(cartErrorText)).toMatch(/push panel/);
  expect(await addLineToCart({ productId: 999, total_qty: 1 }).catch(cartErrorText)).toBe(
    'No longer available',
  );
  expect(cartErrorText(new Error('Network Error'))).toBe('Error adding item');
});

// The minimum may come as text or as a number and is rounded up to the cent: 25.401 becomes 25.41,
// since 25.40 would still be too low. Without one, the auction's own 20 is told. The last row
// shows that a sentence resembling the code does not count as the code.
it.each([
  [{ message: 'BID_TOO_LOW', nextMinBid: '25' }, 'Your bid is too low. Minimum 25.'],
  [{ code: 'BID_TOO_LOW', nextMinBid: 25.401 }, 'Your bid is too low. Minimum 25.41.'],
  [{ code: 'BID_TOO_LOW' }, 'Your bid is too low. Minimum 20.'],
  [{ code: 'AUCTION_NOT_LIVE', message: 'Over' }, 'This auction is no longer active.'],
  [{ message: 'Bid too low' }, 'Something went wrong. Try again.'],
])('words the refused bid %j', async (body, text) => {
  await sandbox.fail('POST products/:id/auction/bid', { status: 400, body });
  const error = await placeBid('510', 21).catch((thrown: unknown) => thrown);
  // `String` serves as the price formatter, so the amounts appear as bare numbers.
  expect(errMsg(error, { nextMinBid: 20 } as Auction, auctionStr('fr'), String)).toBe(text);
});

it('counts down in the two largest units', () => {
  // A time that is past or not a number counts as zero. Parts are cut off and not rounded, so
  // 59,999 ms is 59 seconds. 90,061,000 ms is one day, one hour, one minute and one second, of
  // which the first two units are shown.
  const times = [-5000, Number.NaN, 59_999, 60_000, 3_600_000, 90_061_000];
  expect(times.map(fmtRemaining)).toEqual(['0s', '0s', '59s', '1m 0s', '1h 0m', '1g 1h']);
});
