/*
 * Tests the profile's post shelves from the server's answer up to the drawn tile. Most tests run
 * `useShelf` against a sandboxed server and change something behind its back: a post is deleted,
 * saved, reposted, paid for or published. They then check that the shelf follows without losing or
 * repeating posts. Where leaving and returning matters, `renderCoverable` covers the screen and
 * uncovers it, and a held request fixes which of two events comes first.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { store } from '@/core/store/store';
import { ImageUploadCommanFunctions } from '@/core/upload/ImageUploadCommanFunctions';
import { env } from '@/env';
import { createEmitter } from '@/lib/createEmitter';
import { RecordNews } from '@/lib/recordNews';
import { notifyFansChanged } from '@/social/fans/fansCache';
import { markPostDeleted } from '@/social/post/actions/deletedPosts';
import { switchPost } from '@/social/post/actions/switchPost';
import { postChanges } from '@/social/post/postChanges';
import { renderCoverable } from '@/testing/renderCoverable';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { FavouritePostsTab } from './FavouritePostsTab';
import { MediaPage } from './MediaPage';
import { fetchMemberPosts, fetchSavedPosts } from './profilePostsApi';
import { useShelf } from './useShelf';

const sandbox = setUpSandbox();
/**
 * The hook is rendered alone in most tests, so the store and the navigation that a screen would
 * have around it are supplied here.
 */
const wrapper = ({ children }: PropsWithChildren) =>
  withStore({ children: <NavigationContainer>{children}</NavigationContainer> });
const answerPosts = (posts: object[]) => sandbox.answer('post/media-files/:id', { data: { posts } });

// Ava is member 1, so the shelves of '1' below are her own.
beforeEach(() => signInAs(sandbox, 'ava'));

// The list may be bare or nested in several ways, and each post may be wrapped in a `post` of its
// own. All shapes must give the same item, with its numeric id turned into a string.
test.each([
  [[{ id: 7 }]],
  [{ data: { list: [{ id: 7 }] } }],
  [{ posts: [{ post: { id: 7 } }] }],
  [{ data: { data: { posts: [{ id: 7 }] } } }],
])('saved posts are found in %j', async (body) => {
  await sandbox.answer('post/saved-posts', body);
  expect(await fetchSavedPosts(1)).toMatchObject({ items: [{ id: '7' }], hasMore: false });
});

test('addresses of the internal storage become public', async () => {
  const { internalStorageOrigin: inside, mediaOrigin } = env;
  // The origin must match in upper case and with a port. The third address only begins like it and
  // belongs to another host, so it has to stay as it is.
  const urls = [`${inside.toUpperCase()}/a.jpg`, `${inside}:9000/b.jpg`, `${inside}.org/c.jpg`];
  await answerPosts([{ id: 1, files: urls.map((url) => ({ url })) }]);
  const { items } = await fetchMemberPosts({ userId: '1', page: 1 });
  expect(items[0]?.files.map(({ url }) => url)).toEqual([
    `${mediaOrigin}/a.jpg`,
    `${mediaOrigin}/b.jpg`,
    urls[2],
  ]);
});

test('the post shelf leaves out reposts and deleted posts, and outlasts a failed reload', async () => {
  // Post 2 has a parent and post 3 somebody who reposted it. Either is enough to keep a post off
  // this shelf, which leaves 1 and 4.
  await answerPosts([{ id: 1 }, { id: 2, parentId: 9 }, { id: 3, repostedBy: { id: 1 } }, { id: 4 }]);
  const { result } = await renderHook(() => useShelf('1', 'posts'), { wrapper });
  const ids = () => result.current.items.map(({ id }) => id);
  await waitFor(() => expect(ids()).toEqual(['1', '4']));

  // The deletion is noted on the device alone, so post 4 must go even though the reload after it
  // brings nothing.
  await act(async () => markPostDeleted('4'));
  await sandbox.fail('post/media-files/:id');
  await act(() => result.current.reload());
  expect(ids()).toEqual(['1']);
});

/**
 * Gives a page of 20 posts numbered from `first`, so 121 stands for the posts 121 to 140.
 */
const answerSavedFrom = (first: number) =>
  sandbox.answer(
    'post/saved-posts',
    Array.from({ length: 20 }, (_, index) => ({ id: first + index })),
  );

test('whoever comes back to their saved posts finds all that they had loaded, but what they took out', async () => {
  // The answers are for page 1, page 2 and the first page once more on return.
  for (const first of [101, 121, 101]) await answerSavedFrom(first);
  let saved: ReturnType<typeof useShelf> | undefined;
  const { cover, uncover } = await renderCoverable(() => {
    saved = useShelf('1', 'saved');
    return null;
  });
  await waitFor(() => expect(saved?.items).toHaveLength(20));
  await act(async () => saved?.loadMore());
  await waitFor(() => expect(saved?.items).toHaveLength(40));

  await cover();
  // Post 130 is on the second page, which is not asked for again, so only this note can take it
  // out.
  postChanges.note('130', { alreadySaved: false });
  await uncover();
  // One request more than the two before, so the return does not load each page anew.
  await waitFor(async () => expect(await sandbox.requests('post/saved-posts')).toHaveLength(3));
  // 40 posts were loaded and one was taken out. A list cut back to its first page would have 20.
  await waitFor(() => expect(saved?.items).toHaveLength(39));
});

test('a repost that was taken back leaves its shelf, and the next page is whole', async () => {
  // The answers below carry nothing but ids, so whether these posts are reposted is known from the
  // notes.
  for (const id of ['101', '102', '103']) postChanges.note(id, { alreadyReposted: true });
  const answerPage = (currentPage: number, ...ids: number[]) =>
    sandbox.answer('post/media-files/:id', {
      data: { posts: ids.map((id) => ({ id })), pagination: { currentPage, lastPage: 2 } },
    });
  await answerPage(1, 101, 102);
  let reposts: ReturnType<typeof useShelf> | undefined;
  const { cover, uncover } = await renderCoverable(() => {
    reposts = useShelf('1', 'reposts');
    return null;
  });
  const ids = () => reposts?.items.map(({ id }) => id);
  await waitFor(() => expect(ids()).toEqual(['101', '102']));

  await cover();
  postChanges.note('101', { alreadyReposted: false });
  await uncover();
  await waitFor(() => expect(ids()).toEqual(['102']));
  // With 101 gone, 103 moves up to the server's page 1 and page 2 holds only 104. Page 2 is
  // answered first and then page 1 again, which brings the 103 that would otherwise be skipped.
  await answerPage(2, 104);
  await answerPage(1, 102, 103);
  await act(async () => reposts?.loadMore());
  expect(ids()).toEqual(['102', '103', '104']);
});

test('whoever comes back while more of their saved posts are on their way gets those as well', async () => {
  for (const first of [101, 121, 101]) await answerSavedFrom(first);
  let saved: ReturnType<typeof useShelf> | undefined;
  const { cover, uncover } = await renderCoverable(() => {
    saved = useShelf('1', 'saved');
    return null;
  });
  await waitFor(() => expect(saved?.items).toHaveLength(20));
  // Keeps page 2 under way while the member leaves and returns, so the load on return meets one
  // that has not ended.
  const release = await sandbox.hold('post/saved-posts');
  await act(async () => void saved?.loadMore());
  await cover();
  await uncover();
  await act(async () => release());
  // Both loads have to count: a return that threw away the pending page would end at 20.
  await waitFor(() => expect(saved?.items).toHaveLength(40));
});

test('a post that was deleted from a grid takes no older one with it', async () => {
  const post = { files: [], link: '', postType: 'public', tagUserIds: [] };
  // Posted from T to A, so that the newest comes first and the shelf reads in alphabetical order.
  for (const content of 'TSRQPONMLKJIHGFEDCBA')
    await sandbox.actAs('ava', 'POST', '/api/post', { ...post, content });
  const { result } = await renderHook(() => useShelf('1', 'posts'), { wrapper });
  const texts = () => result.current.items.map(({ content }) => content).join('');
  // The first page holds 12 of the 20 posts.
  await waitFor(() => expect(texts()).toBe('ABCDEFGHIJKL'));

  // Index 3 is the post D.
  const id = result.current.items[3]?.id;
  await sandbox.actAs('ava', 'DELETE', `/api/post/${id}`);
  await act(async () => markPostDeleted(id));
  // With D gone from the server, M moves from the second page to the first. A plain request for
  // page 2 would start at N and lose M.
  await act(() => result.current.loadMore());
  // The pattern has no end, since older posts may come after T.
  expect(texts()).toMatch(/^ABCEFGHIJKLMNOPQRST/);
});

test('a payment to a creator loads the shelf again', async () => {
  await answerPosts([{ id: 1, fanLock: { access: 'subscribers', locked: true } }]);
  const { result } = await renderHook(() => useShelf('7', 'posts'), { wrapper });
  await waitFor(() => expect(result.current.items).toMatchObject([{ fanLock: { locked: true } }]));

  // Same post, now unlocked. The shelf sees it only if it asks again.
  await answerPosts([{ id: 1, fanLock: { access: 'subscribers', locked: false } }]);
  // Nothing is reloaded or covered by the test, so the notice alone must start the load.
  await act(async () => notifyFansChanged());
  await waitFor(() => expect(result.current.items).toMatchObject([{ fanLock: { locked: false } }]));
});

test('a post whose saving reaches the server only after the saved posts were read is among them', async () => {
  // Holds the save back, so that the saved posts are read before the server knows of it.
  const release = await sandbox.hold('POST post/:id/save');
  // Not awaited, as it cannot end before the release further down.
  const saving = switchPost({ id: '102' }, 'alreadySaved', true);
  const { result } = await renderHook(() => useShelf('1', 'saved'), { wrapper });
  await waitFor(() => expect(result.current.status).toBe('ready'));
  expect(result.current.items.map(({ id }) => id)).not.toContain('102');
  await act(async () => {
    await release();
    await saving;
  });
  // The first read came too early, so the finished save has to bring the post in afterwards.
  await waitFor(() => expect(result.current.items.map(({ id }) => id)).toContain('102'));
});

test('a post that was taken out of the saved ones stays out while the server is still at it', async () => {
  let saved: ReturnType<typeof useShelf> | undefined;
  const { cover, uncover } = await renderCoverable(() => {
    saved = useShelf('1', 'saved');
    return null;
  });
  await waitFor(() => expect(saved?.items.length).toBeGreaterThan(0));
  const [first, ...others] = saved!.items.map(({ id }) => id);
  await cover();
  // While this is held, the server still counts the first post as saved and sends it with each
  // answer.
  const release = await sandbox.hold('POST post/:id/save');
  const removal = switchPost({ id: first! }, 'alreadySaved', false);
  await uncover();
  // Waits for the load on return, so that the reload below is a separate one.
  await waitFor(async () => expect(await sandbox.requests('post/saved-posts')).toHaveLength(2));
  await waitFor(() => expect(saved?.status).toBe('ready'));
  await act(async () => saved?.reload());
  // Neither of the two loads may bring the removed post back.
  expect(saved?.items.map(({ id }) => id)).toEqual(others);
  // Lets the removal finish inside the test, so that no request is left hanging after it.
  await act(async () => {
    await release();
    await removal;
  });
});

test('a profile that stays open takes in posts from elsewhere', async () => {
  // The test's own source of news: `emit` tells the shelf that something has changed, without
  // saying what.
  const news = createEmitter();
  await answerPosts([{ id: 1 }]);
  const { result } = await renderHook(() => useShelf('1', 'posts'), {
    wrapper: ({ children }: PropsWithChildren) =>
      wrapper({ children: <RecordNews value={news.subscribe}>{children}</RecordNews> }),
  });
  await waitFor(() => expect(result.current.items).toHaveLength(1));

  // Set before the news goes out, since the shelf asks again as soon as it hears of it.
  await answerPosts([{ id: 2 }, { id: 1 }]);
  await act(async () => news.emit());
  await waitFor(() => expect(result.current.items).toHaveLength(2));
});

test('a post that is published while its author looks at their profile joins it', async () => {
  const { result } = await renderHook(() => useShelf('1', 'posts'), { wrapper });
  await waitFor(() => expect(result.current.status).toBe('ready'));
  // Without items there is nothing to upload, so the draft goes out as a plain text post.
  const draft = {
    items: [],
    content: 'Just now',
    postType: 'public',
    tagUserIds: [],
    countries: [],
  } as const;
  await act(() => ImageUploadCommanFunctions({ ...draft, tags: {} }, store.dispatch));
  // The new post has to stand first, with no reload by the test.
  await waitFor(() => expect(result.current.items[0]).toMatchObject({ content: 'Just now' }));
});

test('a saved text post shows its mentions and hashtags as they read', async () => {
  await sandbox.answer('post/saved-posts', [{ id: 7, content: '@[Ann](42) loves #[tea](3)' }]);
  // 2 is the index of the saved tab. With any other the list would be given no shelf to load.
  await render(<FavouritePostsTab userId="1" currentIndex={2} />, { wrapper });
  expect(await screen.findByText('@Ann loves #tea')).toBeOnTheScreen();
});

test('the media page is closed to a member who does not follow', async () => {
  // With `isUser` false, only a followed user in the store would open the page.
  await render(<MediaPage user_id="4" isUser={false} />, { wrapper });
  expect(screen.getByText('This account is private')).toBeOnTheScreen();
});
