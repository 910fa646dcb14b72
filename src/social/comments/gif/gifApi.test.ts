/*
 * Checks `fetchGifs` against the sandbox server as a signed-in member: which path a query leads
 * to, how paging ends, and which failures count as unavailable.
 */
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { fetchGifs, GifUnavailable } from './gifApi';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox, 'ava'));

test('a blank query pages through what is trending, and a word searches', async () => {
  const { nextOffset } = await fetchGifs('  ');
  // Continues from the first page's offset; null shows that the second page is the last.
  expect((await fetchGifs('', nextOffset ?? 0)).nextOffset).toBeNull();
  expect(await sandbox.requests('GET gif/trending')).toHaveLength(2);

  expect((await fetchGifs(' wow ', 0, 'stickers')).items).toMatchObject([{ id: 'wow' }]);
  expect(await sandbox.requests('GET gif/stickers/search')).toHaveLength(1);
});

// 503 and 404 become `GifUnavailable`, while a 500 stays an ordinary error.
test.each([
  [503, true],
  [404, true],
  [500, false],
])('a %i means that GIFs are unavailable: %s', async (status, isUnavailable) => {
  await sandbox.fail('GET gif/trending', { status });
  const failure = await fetchGifs('').catch((error: unknown) => error);
  expect(failure instanceof GifUnavailable).toBe(isUnavailable);
});
