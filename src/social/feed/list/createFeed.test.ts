/*
 * Drives a feed session without rendering and judges it by the requests it makes and the posts it
 * leaves in the store. The cases cover which page comes next, how failed or dropped requests are
 * made up for, what happens to paging when posts leave the list, and when new posts wait. The
 * sandbox answers the requests, and a test can replace, fail, drop or hold an answer. The post
 * list lives in the shared store, so a second session within a test starts on the posts of the
 * first.
 */
import { waitFor } from '@testing-library/react-native';
import { intersection, range } from 'es-toolkit';

import { Fennik } from '@/core/api/Fennik';
import { store } from '@/core/store/store';
import { deleteOwnPost } from '@/social/post/actions/deleteOwnPost';
import type { Post } from '@/social/post/Post';
import { blockUser } from '@/social/safety/safetyApi';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { createFeedSession, type FeedSession } from './FeedSession';

const sandbox = setUpSandbox();
const shown = () => store.getState().appReducer.postList;
const shownIds = () => shown().map(({ id }) => id);
/**
 * The pagination fields come as strings in some cases and as numbers in others, so the feed has to
 * read both.
 */
const pageOf = (count: number, pagination = {}) => ({
  data: { list: range(count).map((n) => ({ id: 5000 + n })), pagination },
});

async function start({ isFriendsMode = false, member = 'ava' } = {}) {
  await signInAs(sandbox, member);
  return createFeedSession({ isFriendsMode, isHomepage: false });
}

// Thirty posts fill the limit, so page 2 of the same scope follows without any pagination data.
// Twenty-five don't, but totalPages says that there is more. After the last page the next request
// starts at page 1 without a scope, which is everybody's feed.
test.each([
  ['a full page', pageOf(30), false, { page: '2', scope: 'following' }],
  ['a page below the last', pageOf(25, { totalPages: '4' }), false, { page: '2', scope: 'following' }],
  ['the last page', pageOf(12, { lastPage: 1 }), false, { page: '1' }],
  ['a friends page', pageOf(12, { lastPage: 2 }), true, { page: '2', scope: 'friends' }],
])('what is asked for after %s', async (_name, answer, isFriendsMode, query) => {
  const { feed } = await start({ isFriendsMode });
  await sandbox.answer('GET post', answer);
  // Two reloads at once have to share one request. If they made two, the second recorded request
  // would be for page 1 and the one from loadMore would turn up in others.
  await Promise.all([feed.reload(), feed.reload()]);
  await feed.loadMore();
  const [, second, ...others] = await sandbox.requests('GET post');
  expect([second?.query, others]).toEqual([{ limit: '30', ...query }, []]);
});

test('a thin feed is followed by everybody’s posts, each once', async () => {
  const { feed } = await start({ member: 'nina' });
  await feed.reload();
  const own = shownIds();
  // No loadMore is called here: the reload alone has to bring the list to thirty.
  await waitFor(() => expect(shown().length).toBeGreaterThanOrEqual(30));
  // The posts of the first load keep their place and order in front, and the size of the Set shows
  // that no id came in twice.
  expect(shownIds().slice(0, own.length)).toEqual(own);
  expect(new Set(shownIds()).size).toBe(shown().length);
});

test('a failed first page stops paging, and a failed later one is asked for again', async () => {
  const { feed } = await start();
  await sandbox.fail('GET post');
  await feed.reload();
  // After the failure both the feed's own loading state and the app-wide loader have to be
  // released, or the screen would go on waiting.
  expect(feed.state.get()).toMatchObject({ hasMore: false, loading: null });
  expect(store.getState().loaderReducer.isLoading).toBe(false);

  await feed.reload();
  await sandbox.fail('GET post');
  await feed.loadMore();
  await feed.loadMore();
  // A page counts as read only once it has arrived. The second loadMore asks for page 2 again;
  // going on to page 3 would skip a whole page of posts.
  expect((await sandbox.requests('GET post')).map(({ query }) => query.page)).toEqual(['1', '1', '2', '2']);
});

test('a failed refresh does not end the feed, and a failed first load is made up for', async () => {
  const { feed } = await start();
  const repeats: (() => unknown)[] = [];
  // Keeps the repeat that comes with each failure, so the test can call it later, at a moment of
  // its own choosing.
  feed.failures.subscribe(({ repeat }) => repeats.push(repeat));
  await sandbox.drop('GET post', { times: 1 });
  await feed.reload();
  await repeats[0]?.();
  expect(shown()).toHaveLength(30);

  await sandbox.drop('GET post', { times: 1 });
  await feed.refresh();
  await feed.loadMore();
  await repeats[0]?.();
  // The requests are the dropped first load, its repeat, the dropped refresh and then page 2. The
  // last call of the first repeat adds none, because that load has already been made up for.
  expect((await sandbox.requests('GET post')).map(({ query }) => query.page)).toEqual(['1', '1', '1', '2']);
  expect(feed.state.get().hasMore).toBe(true);
});

test('whoever reads on in the posts of an earlier visit keeps them when the line is back, and can ask for more', async () => {
  const earlier = await start();
  await earlier.feed.reload();
  await earlier.feed.loadMore();
  const read = shownIds();
  // The new session has loaded no page yet, while the store still holds the posts of the earlier
  // one.
  const { feed } = createFeedSession({ isFriendsMode: false, isHomepage: false });
  await sandbox.drop('GET post', { times: 1 });
  await feed.reload();
  // From here on the member counts as reading further down, so a repeat that succeeds must not
  // replace the list beneath them.
  feed.setScrolledDown(true);
  await feed.repeat();
  expect(shownIds()).toEqual(read);
  await sandbox.drop('GET post', { times: 1 });
  await feed.refresh();
  expect(feed.state.get()).toMatchObject({ hasMore: true, error: expect.anything() });
  // Asking for more does fetch the first page now, and the list ends up with that page's thirty
  // posts.
  await feed.loadMore();
  expect(shown()).toHaveLength(30);
});

test('whoever reads to the end goes on, also where newer posts have moved the pages', async () => {
  const { feed } = await start();
  await feed.reload();
  const read = shownIds();
  // The second request is answered with the ids of the first page, as happens when thirty newer
  // posts have pushed everything down by one page. Nothing is added at first, and the feed has to
  // go on to a further page by itself.
  const list = read.map((id) => ({ id }));
  await sandbox.answer('GET post', { data: { list } });
  await feed.loadMore();
  expect(shownIds()).toEqual(read);
  await waitFor(() => expect(shown().length).toBeGreaterThan(read.length));
});

// Each row names the author of the posts that leave, and the way in which they leave.
test.each<[string, string, (post: Post, actions: FeedSession['actions']) => unknown]>([
  ['are hidden', 'diego', (post, { onHide }) => onHide(post)],
  [
    'are by somebody whom the member leaves',
    'diego',
    (post, actions) => actions.onUnjoinProfile('DELETE', post),
  ],
  [
    'are by somebody whom the member blocks on a poor line',
    'diego',
    async ({ createByUserId: id = '' }, { onBlocked }) => {
      await blockUser(id);
      // The block itself has gone through, but the request for posts that follows it is dropped.
      // No post may be missing in the end all the same.
      await sandbox.drop('GET post');
      onBlocked(id);
    },
  ],
  // Last: what is deleted stays so, and the next test has posts by the same ids.
  ['are deleted', 'ava', deleteOwnPost],
])('shows every later post after some of the first page %s', async (_how, author, leave) => {
  const post = async (by: string) =>
    (await sandbox.run<{ id: number }>('posts', { author: by, content: by })).id;
  const others: string[] = [];
  // New ids go to the front, which gives the feed's own order, newest first. The author's three
  // posts come later and so stand on top: the first page holds them and 27 of liam's.
  for (let count = 0; count < 40; count++) others.unshift(String(await post('liam')));
  for (let count = 0; count < 3; count++) await post(author);
  const { feed, actions } = await start();
  await feed.reload();
  // Once three posts have left the server's list as well, its second page starts at liam's 31st
  // post, while only 27 of his are shown. Simply asking for page 2 would lose the 28th to the
  // 30th.
  for (const first of shown().slice(0, 3)) await leave(first, actions);
  // Leaving posts can set off a load of its own, so the next page is asked for only when none is
  // running.
  await waitFor(() => expect(feed.state.get().loading).toBeNull());
  await feed.loadMore();
  // intersection keeps the order of its first argument, so this checks that none of the forty is
  // missing and that they stand in the right order.
  expect(intersection(shownIds(), others)).toEqual(others);
});

test('whoever blocks a member further down reads on there', async () => {
  const { feed, actions } = await start();
  await feed.reload();
  await feed.loadMore();
  const blocked = shown()[10]?.createByUserId ?? '';
  const others = shown().filter(({ createByUserId }) => createByUserId !== blocked);
  // Scrolled down and with post 10 active, the member is in the middle of the list, where a plain
  // reload would take away the posts they are reading.
  feed.setScrolledDown(true);
  feed.setActive(10);
  await blockUser(blocked);
  actions.onBlocked(blocked);
  // The list first has to grow by more than one post, which shows that loading has gone on. Only
  // then is it checked that the remaining posts still stand in front, unchanged.
  await waitFor(() => expect(shown().length).toBeGreaterThan(others.length + 1));
  await waitFor(() => expect(shown().slice(0, others.length)).toEqual(others));
  expect(shown().map(({ createByUserId }) => createByUserId)).not.toContain(blocked);
});

test('whoever reaches the end during a pull that brings nothing new goes on', async () => {
  const { feed } = await start();
  await feed.reload();
  // loadMore is called while the pull is still running, and the pull brings the same thirty posts.
  // The list has to grow beyond them without a second call.
  await Promise.all([feed.refresh(), feed.loadMore()]);
  await waitFor(() => expect(shown().length).toBeGreaterThan(30));
});

test.each(['refresh', 'reload'] as const)('a %s goes before the next page', async (load) => {
  const { feed } = await start();
  await feed.reload();
  // The request for page 2 stays open until the release at the very end. If the refresh or reload
  // waited for it, the test would hang.
  const release = await sandbox.hold('GET post');
  void feed.loadMore();
  await waitFor(async () => expect(await sandbox.requests('GET post')).toHaveLength(2));
  await feed[load]();
  // Page 1 is asked for while page 2 is still open. The list then has to pass thirty before the
  // release, so the further posts can't come from the held answer.
  expect((await sandbox.requests('GET post')).map(({ query }) => query.page)).toEqual(['1', '2', '1']);
  await waitFor(() => expect(shown().length).toBeGreaterThan(30));
  await release();
});

test('new posts wait while the member reads further down, and promotions are left out', async () => {
  const { feed } = await start();
  await feed.reload();
  const [top] = shownIds();
  const tickWith = async (...list: object[]) => {
    await sandbox.answer('GET post', { data: { list } });
    await feed.tick();
  };

  // At the top, 900 goes straight into the list and 901 is left out for its promoKey. The known
  // top post closes the answer and so marks where the new ones end.
  await tickWith({ id: 900 }, { id: 901, promoKey: 'x' }, { id: top });
  feed.setScrolledDown(true);
  await tickWith({ id: 902 });
  // 902 is sent a second time while it is already held, and must still appear once: after showHeld
  // the list begins 903, 902, 900.
  await tickWith({ id: 903 }, { id: 902 });
  expect(shownIds().slice(0, 2)).toEqual(['900', top]);
  feed.showHeld();
  expect(shownIds().slice(0, 4)).toEqual(['903', '902', '900', top]);
});

test('everything that was posted in a long absence appears', async () => {
  const { feed } = await start({ isFriendsMode: true });
  const all = range(70).map((n) => ({ id: 9000 - n }));
  // The index in `all` at which the server's feed begins for now. At 40 the reload gets the last
  // thirty posts, 40 to 69.
  let newest = 40;
  jest.spyOn(Fennik, 'getPost').mockImplementation(async ({ page, limit }) => {
    const from = newest + (page - 1) * limit;
    return { data: { list: all.slice(from, from + limit) } };
  });
  await feed.reload();
  // Forty newer posts appear at once, more than the thirty of one page. The first page holds no
  // known post, so the tick has to read the second as well, where the known ones begin at index
  // 40.
  newest = 0;
  await feed.tick();
  expect(shownIds()).toEqual(all.map(({ id }) => String(id)));
});

// Both refusals have status 400, so only the error code can tell a follow that counts as made from
// one that failed.
test.each([
  ['FOLLOWED', true],
  ['SERVER_ERROR', false],
])('a follow refused with %s counts as made: %s', async (error, isMade) => {
  const { actions } = await start();
  await sandbox.fail('POST user/follow/:id', { status: 400, body: { error } });
  expect(await actions.onPressJoin('11')).toBe(isMade);
});

// A lost connection is not a refusal: the join resolves to true here, where SERVER_ERROR gave
// false.
test('a follow that met a dropped line is made', async () => {
  const { actions } = await start();
  await sandbox.drop('POST user/follow/:id');
  expect(await actions.onPressJoin('11')).toBe(true);
});
