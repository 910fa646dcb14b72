/*
 * Drives `createVideoFeed` with scripted page answers and fake timers, then checks which pages
 * were asked for and what the state holds. `started` begins a feed and records each requested page
 * number in `asked`, so retries and chained loads can be counted. The answers are handed out per
 * call, not per page, in many of the tests, so their order matters.
 */
import { range } from 'es-toolkit';

import { postChanges } from '@/social/post/postChanges';
import { readPost } from '@/social/post/readPost';

import { createVideoFeed } from './createVideoFeed';
import type { VideoPage } from './fetchVideoPage';

/**
 * `flatMap` with `?? []` leaves out any post that `readPost` gives nothing for.
 */
const posts = (...ids: number[]) =>
  ids.flatMap((id) => readPost({ id, files: [{ url: '/a.mp4', mimetype: 'video/mp4' }] }) ?? []);
/**
 * Without ids this is a page that held something, but no video: `posts` is empty while `isEmpty`
 * stays false. That makes the feed look further instead of retrying.
 */
const page = (...ids: number[]): VideoPage => ({ posts: posts(...ids), isEmpty: false, hasMore: true });

async function started(answer: (page: number) => Promise<VideoPage>, leading = posts()) {
  const asked: number[] = [];
  const feed = createVideoFeed((number) => {
    asked.push(number);
    return answer(number);
  }, leading);
  const stop = feed.start();
  // Lets the answers that are already settled reach the state before the test goes on.
  await jest.advanceTimersByTimeAsync(0);
  return { feed, asked, stop };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('looks for a first video up to page 6, and further only when asked', async () => {
  const { feed, asked } = await started(async () => page());
  // Each page adds no video, so `load` calls itself for the next one until `page <
  // LAST_CHAINED_PAGE` fails at 6. Page 7 is past that bound too, so `loadMore` asks for it alone.
  expect(asked).toEqual([1, 2, 3, 4, 5, 6]);
  expect(feed.state.get()).toMatchObject({ hasMore: true, loading: false, loadingMore: false });

  await feed.loadMore();
  expect(asked.slice(6)).toEqual([7]);
});

// The first request and four retries 1.2 s apart make five, well within the minute. Neither answer
// resets `retries`, so a refresh finds them used up and asks once.
it.each([
  ['empty', async () => ({ posts: [], isEmpty: true, hasMore: false }), false],
  ['failing', () => Promise.reject(new Error('offline')), true],
])('asks five times for a first page that is %s, and once more on a refresh', async (_, answer, failed) => {
  const { feed, asked } = await started(answer);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(asked).toHaveLength(5);
  expect(feed.state.get()).toMatchObject({ hasMore: false, loading: false, failed });

  await feed.refresh();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(asked).toHaveLength(6);
});

// The failed refresh leaves `nextPage` at 2 and does not retry, since a first page was read
// before. `loadMore` therefore appends page 2 to what is there.
it('goes on where it was after a refresh that failed', async () => {
  let answer = async () => page(1);
  const { feed } = await started(() => answer());
  answer = () => Promise.reject(new Error('offline'));
  void feed.refresh();
  await jest.advanceTimersByTimeAsync(60_000);

  answer = async () => page(2);
  await feed.loadMore();
  expect(feed.state.get().videoList).toMatchObject([{ id: '1' }, { id: '2' }]);
});

// With no page read, `nextPage` is still 1, but the leading post keeps `hasMore` true. `loadMore`
// then loads the first page behind that post.
it('goes on from the videos that it was opened with, also where the line was down at first', async () => {
  let answer = (): Promise<VideoPage> => Promise.reject(new Error('offline'));
  const { feed } = await started(() => answer(), posts(1));
  await jest.advanceTimersByTimeAsync(60_000);

  answer = async () => page(2);
  await feed.loadMore();
  expect(feed.state.get().videoList).toMatchObject([{ id: '1' }, { id: '2' }]);
});

it('loads the newest videos on a pull also while the next page hangs, and then that page', async () => {
  // In order: the first load, the page that never settles, the pull and the page after it.
  const answers = [Promise.resolve(page(1)), new Promise<VideoPage>(() => {}), page(3), page(4)];
  const { feed, asked } = await started(async () => answers.shift() ?? page());
  void feed.loadMore();
  await feed.refresh();
  await jest.advanceTimersByTimeAsync(0);
  expect(asked).toEqual([1, 2, 1, 2]);
  // Video 1 is gone because a new first page keeps only leading posts, and there are none here.
  expect(feed.state.get().videoList).toMatchObject([{ id: '3' }, { id: '4' }]);
});

it('loads the next page after the pull during which it was asked for', async () => {
  const answers = [page(1), page(1), page(2)];
  const { feed, asked } = await started(async () => answers.shift() ?? page());
  const pull = feed.refresh();
  // Sends nothing yet, as the first page is still loading. It leaves the wish for `refresh` to
  // carry out, which asks for page 2 before it returns.
  await feed.loadMore();
  await pull;
  expect(asked).toEqual([1, 1, 2]);
});

it('does not retry once its page has closed', async () => {
  const { asked, stop } = await started(() => Promise.reject(new Error('offline')));
  stop();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(asked).toEqual([1]);
});

// Page 1 brings 9 again, and page 2 brings 1 again; `uniqBy` keeps the earlier place of each. The
// failure does not advance `nextPage`, hence page 2 twice.
it('keeps leading posts first and each post once, across a failed page', async () => {
  const answer = jest
    .fn<Promise<VideoPage>, [number]>()
    .mockResolvedValueOnce(page(1, 9))
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValueOnce(page(1, 2));
  const { feed, asked } = await started(answer, posts(9));
  await feed.loadMore();
  await feed.loadMore();

  expect(asked).toEqual([1, 2, 2]);
  expect(feed.state.get().videoList).toMatchObject([{ id: '9' }, { id: '1' }, { id: '2' }]);
});

it('calls no pull failed that was answered, although the next page is refused at once', async () => {
  const answers = [page(1), page(1)];
  const { feed } = await started(async () => answers.shift() ?? Promise.reject(new Error('offline')));
  const pull = feed.refresh();
  await feed.loadMore();
  // `refresh` reads `failed` before it starts the next page, so the rejection of that page shows
  // in the state and not in this result.
  expect(await pull).toMatchObject({ failed: false });
  await jest.advanceTimersByTimeAsync(0);
  expect(feed.state.get().failed).toBe(true);
});

it('loses none of those that move up when others are hidden', async () => {
  const all = range(60);
  const { feed } = await started(async (number) => page(...all.slice(number * 30 - 30, number * 30)));
  // Taking out 3 and 4 shifts the server's list, so page 2 now starts at 32, while 30 and 31 have
  // slipped onto page 1. The feed has to fetch those two as well. Videos 3 and 4 stay in its own
  // list.
  all.splice(3, 2).forEach((id) => postChanges.note(id, { alreadyHidden: true }));
  await feed.loadMore();
  expect(feed.state.get().videoList.map(({ id }) => Number(id))).toEqual(range(60));
});
