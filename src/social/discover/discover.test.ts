/*
 * Tests the data side of discovery against a sandboxed server: formatting helpers, the explore
 * cache, post search, previews, trends and the combined search. Most cases prepare a failing or
 * odd answer first, then call the real function and look at its result or at the requests that
 * were sent. Each test starts signed in as the same member. The cache tests partly use fresh
 * caches and partly the shared one, as only that one is reached by account events.
 */
import { range } from 'es-toolkit';

import { compactCount } from '@/core/format/compactCount';
import { announceBlock } from '@/core/user/blockedMembers';
import { notifyAccountChange } from '@/lib/accountChange';
import { readPost } from '@/social/post/readPost';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { createExploreCache } from './explore/createExploreCache';
import { getCachedExplore, prefetchExplore } from './explore/exploreCache';
import { forgetExploreInTime } from './explore/forgetExploreInTime';
import { tagOf } from './hashtag/tagOf';
import { defaultAvatarIndex } from './people/defaultAvatarFor';
import { previewOf } from './posts/previewOf';
import { searchPosts } from './posts/searchPosts';
import { searchEverything, tryToFollow } from './search/socialSearchApi';
import { fetchTrends } from './trends/fetchTrends';

const sandbox = setUpSandbox();
// The promise is returned, so each test waits for the sign-in to finish.
beforeEach(() => signInAs(sandbox, 'ava'));

const idsOf = (items: { id: string }[] = []) => items.map(({ id }) => id);

test('counts, default pictures and tags', () => {
  // 999,999 stays in thousands and rounds to 1000K instead of moving up to 1M.
  expect([1150, 99_999, 999_999, 2_345_678].map(compactCount)).toEqual(['1.2K', '100K', '1000K', '2.3M']);
  expect([undefined, 1, 42].map(defaultAvatarIndex)).toEqual([0, 4, 2]);
  // Hashes and spaces go from both ends, while the space inside the tag stays. Either field name
  // will do, and a missing value gives an empty text.
  expect([{ name: ' ##Big sale# ' }, { hashTagName: 'Sale' }, undefined].map(tagOf)).toEqual([
    'Big sale',
    'Sale',
    '',
  ]);
});

describe('the explore cache', () => {
  beforeAll(forgetExploreInTime);

  it('shares one request, stays fresh, and keeps a removal for the next start', async () => {
    const cache = createExploreCache();
    // Two calls at the same moment share one request, and the third finds the list still fresh, so
    // the sandbox sees a single one.
    const [items] = await Promise.all([cache.prefetchExplore(), cache.prefetchExplore()]);
    await cache.prefetchExplore();
    expect(await sandbox.requests('GET post/suggested-reels')).toHaveLength(1);

    const [removed, ...kept] = idsOf(items);
    // Passes a number although the items hold text ids; the cache has to match both forms.
    cache.removeFromExplore(Number(removed));
    // A new cache has nothing in memory, so this list can only come from device storage.
    expect(idsOf(await createExploreCache().loadPersistedExplore())).toEqual(kept);
  });

  it('falls back to the explore videos, and then to what it holds', async () => {
    const cache = createExploreCache();
    // One failure for each of the two prefetches below.
    await sandbox.fail('GET post/suggested-reels', { times: 2 });
    const list = [
      { id: 1, file: { url: 'https://a.example/v.MP4?x' } },
      { id: 2, file: { url: 'https://a.example/p.jpg' } },
    ];
    await sandbox.answer('GET post/explore', { data: { list } });
    // Item 2 is a picture and drops out. Item 1 counts as a video in spite of its capital
    // extension and the query after it.
    expect(idsOf(await cache.prefetchExplore())).toEqual(['1']);

    await sandbox.fail('GET post/explore');
    // `true` skips the freshness check, which would otherwise answer from memory without trying
    // the server. With both sources failing, the held list comes back.
    expect(idsOf(await cache.prefetchExplore(true))).toEqual(['1']);
  });

  it.each([
    ['a block', () => announceBlock('2')],
    ['a change of account', notifyAccountChange],
  ])('forgets everything after %s, on the phone and on its way too', async (_name, happen) => {
    await prefetchExplore();
    expect(getCachedExplore()).not.toHaveLength(0);
    // Not awaited yet, so that the event falls between the request and its answer. That answer
    // must not fill the cache again.
    const underWay = prefetchExplore(true);
    happen();
    await underWay;
    expect(getCachedExplore()).toBeUndefined();
    expect(await createExploreCache().loadPersistedExplore()).toBeUndefined();
  });
});

// Without pagination a full page of 24 promises more and 23 does not. A `lastPage` outweighs the
// count: 24 posts on page 3 of 3 are the end, while 2 posts with a last page of '4', sent as text,
// are not.
test.each([
  [24, undefined, true],
  [23, undefined, false],
  [24, { lastPage: 3 }, false],
  [2, { lastPage: '4' }, true],
])('page 3 of a post search, with %i posts and %j, has more: %s', async (count, pagination, hasMore) => {
  await sandbox.answer('GET post/search', { data: { list: range(count).map((id) => ({ id })), pagination } });
  expect(await searchPosts('cafe\u0301', 3)).toMatchObject({ hasMore });
  // The query was typed as an e followed by a combining accent and has to be sent as the single
  // composed letter.
  expect(await sandbox.requests('GET post/search')).toMatchObject([{ query: { q: 'caf\u00e9' } }]);
});

test('a repost is previewed by its source, and a paywalled post by nothing', () => {
  const files = [{ url: 'https://a.example/p.jpg' }];
  // The repost has no files of its own, only its parent does. The locked post was sent with a file
  // and 4 likes, and its preview may show neither.
  const posts = [
    { id: 1, parent: { id: 2, files } },
    { id: 3, files, numberOfLikes: 4, fanLock: { locked: true } },
  ];
  expect(posts.flatMap((post) => readPost(post) ?? []).map(previewOf)).toMatchObject([
    { files },
    { files: [], numberOfLikes: 0 },
  ]);
});

test('trends drop what is no tag', async () => {
  // Every odd value has its own outcome: a country that isn't text becomes null, a count of 'many'
  // becomes 0 but keeps its tag, a tag that is a number is dropped, and a `global` that is no list
  // becomes an empty one.
  await sandbox.answer('GET post/hashtags/trending', {
    data: {
      country: 7,
      local: [{ tag: 'a', posts: '12' }, { tag: 'b', posts: 'many' }, { tag: 3 }],
      global: 'none',
    },
  });
  expect(await fetchTrends()).toEqual({
    country: null,
    local: [
      { tag: 'a', posts: 12 },
      { tag: 'b', posts: 0 },
    ],
    global: [],
  });
});

test('a search does without its companies', async () => {
  await sandbox.fail('GET corvin/companies/search');
  // The same failure has two outcomes: with a member found it is swallowed, but here nobody
  // matches, and an empty result would hide that companies were never searched.
  expect(await searchEverything('kenji')).toMatchObject({ users: [{ username: 'kenji' }], companies: [] });
  // They may be all that there is.
  await sandbox.fail('GET corvin/companies/search');
  await expect(searchEverything('terra ceramics')).rejects.toThrow();
});

test('a member is found by their name as it is shown everywhere', async () => {
  // The leading @ is not part of the stored username, so the search has to do without it.
  expect((await searchEverything('@kenji')).users).toMatchObject([{ username: 'kenji' }]);
});

test('somebody who was followed already counts as followed, a private account does not', async () => {
  // Both calls resolve; the boolean alone tells whether the member now counts as followed.
  expect([await tryToFollow('2'), await tryToFollow('6')]).toEqual([true, false]);
});
