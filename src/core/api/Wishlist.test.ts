/*
 * Checks where the badge number comes from: "3" is read from the count, "many" falls back on the
 * length of the list, and an answer that is no list gives 0.
 */
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { getWishlistCount } from './Wishlist';

const sandbox = setUpSandbox();

test.each([
  [{ count: '3' }, [], 3],
  [{ count: 'many' }, [{}, {}], 2],
  [{}, { error: 'NO_LIST' }, 0],
])('a count of %j with the list %j shows %i', async (count, list, shown) => {
  // Without a token `getWishlistCount` returns 0 before it asks anything.
  await signInAs(sandbox);
  await sandbox.answer('wishlist/count', count);
  await sandbox.answer('wishlist', list);

  expect(await getWishlistCount()).toBe(shown);
});
