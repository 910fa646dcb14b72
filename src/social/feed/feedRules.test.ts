/*
 * Checks small rules around the feed: where ads and carousels fall, how counts read, and which
 * photos, story links and recent searches count. Most rules are called directly. Story links and
 * the search go through the sandbox, where a reply or failure has to be prepared before the call
 * that meets it.
 */
import { feedAdSlot } from '@/ads/embed/feedAdSlot';
import { compactCount } from '@/core/format/compactCount';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { openStoryLink } from './home/openStoryLink';
import { carouselAt } from './list/carouselAt';
import { addRecentSearch, loadRecentSearches, removeRecentSearch } from './search/recentSearches';
import { searchPeople } from './search/searchApi';
import { createSeenReporter } from './suggestions/createSeenReporter';
import { hasUsablePhoto } from './suggestions/SuggestedPerson';

const sandbox = setUpSandbox();
const FIVE = ['a', 'b', 'c', 'd', 'e'];

// Each row holds the index, the length, and the three expected values. People start at 'a', 'd'
// and 'b' under indexes 1, 13 and 25: three further each time, wrapping after 'e' (positions 0, 3,
// then 6 - 5 = 1). Reels move by two, from 'a' at 7 to 'c' at 19. In the feed of two, the first ad
// comes under index 1, its last post; in a feed of 40 it comes under index 2.
test.each([
  [0, 40, [null, undefined, undefined]],
  [1, 2, [0, 'a', undefined]],
  [2, 40, [0, undefined, undefined]],
  [7, 40, [1, undefined, 'a']],
  [13, 40, [null, 'd', undefined]],
  [19, 40, [null, undefined, 'c']],
  [25, 40, [null, 'b', undefined]],
])('the ad, the first person and the first reel under post %i of %i', (index, length, due) => {
  // An ad slot of 0 is the first slot, whereas null means no ad, so the two must not be treated
  // alike.
  expect([
    feedAdSlot(index, length),
    carouselAt('people', index, FIVE)?.[0],
    carouselAt('reels', index, FIVE)?.[0],
  ]).toEqual(due);
});

test('counts are compact, and stock pictures are no photos', () => {
  expect([999, 1000, 1500, 2_000_000].map(compactCount)).toEqual(['999', '1K', '1.5K', '2M']);
  const urls = [
    'HTTPS://a/b.jpg',
    'https://a/Default_avatar.png',
    'https://a/defaults/avatar-1.jpg',
    'file:///b',
    '',
  ];
  expect(urls.filter((photoUrl) => hasUsablePhoto({ photoUrl }))).toEqual(['HTTPS://a/b.jpg']);
});

test('seen suggestions go out together, once each', () => {
  const send = jest.fn();
  const reporter = createSeenReporter(send);
  for (const id of ['1', '2', '1']) reporter.see(id);
  reporter.flush();
  // '2' went out with the first flush, so the second has nothing to send and must not call `send`
  // with an empty list.
  reporter.see('2');
  reporter.flush();
  expect(send.mock.calls).toEqual([[['1', '2']]]);
});

test('only digits are a story id, and each failure has its own outcome', async () => {
  await signInAs(sandbox);
  for (const id of ['', -1, '../user/me', undefined]) expect(await openStoryLink(id)).toEqual({});
  // Unusable ids are turned away before any request, and without a toast.
  expect([await sandbox.requests('GET story/:id'), device.toasts]).toEqual([[], []]);

  await sandbox.fail('GET story/:id', { status: 403, body: { error: 'You cant see this story 2' } });
  expect(await openStoryLink(4)).toEqual({ refusal: 'blocked' });
  await sandbox.fail('GET story/:id');
  await openStoryLink(4);
  await openStoryLink(987654);
  // The toasts come from the last two calls, in that order. The refusal before them shows none, as
  // its outcome is returned instead.
  expect(device.toasts).toEqual(["Couldn't load this story. Check your connection.", 'No longer available']);
});

test('recent searches are tidied, kept once in any case and limited to twelve', async () => {
  // Added at the same time, so the test also fails if one write loses another. 'Lake Walk'
  // replaces the earlier spelling and moves to the front.
  await Promise.all(['  lake   walk ', ' ', 'tea', 'Lake Walk'].map(addRecentSearch));
  expect(await loadRecentSearches()).toEqual(['Lake Walk', 'tea']);
  expect(await removeRecentSearch('TEA')).toEqual(['Lake Walk']);
  // With 'Lake Walk' still kept, twelve letters make thirteen entries, so the oldest has to go.
  await Promise.all('abcdefghijkl'.split('').map(addRecentSearch));
  expect((await loadRecentSearches()).join('')).toBe('lkjihgfedcba');
});

test('a post found by the search shows no markup', async () => {
  await signInAs(sandbox);
  await sandbox.answer('GET search', { data: { posts: [{ id: 1, content: '@[Ann](7) at #[lake](3)' }] } });
  expect(await searchPeople('lake')).toMatchObject([{ title: '@Ann at #lake' }]);
});
