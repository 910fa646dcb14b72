/*
 * Checks how `useUserPosts` takes over from a grid: which page numbers it requests, and what the
 * list holds after loading more, a refresh or a deletion. The sandbox supplies the answers and
 * records the requests.
 */
import { act, renderHook } from '@testing-library/react-native';
import { compact } from 'es-toolkit';

import { markPostDeleted } from '@/social/post/actions/deletedPosts';
import { fetchPost } from '@/social/post/fetchPost';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { useUserPosts } from './useUserPosts';

const sandbox = setUpSandbox();
const PAGES = 'GET post/media-files/:id';

test("goes on from the grid's page, once, and starts over on a pull", async () => {
  await signInAs(sandbox, 'ava');
  const posts = compact([await fetchPost('101')]);
  const { result } = await renderHook(() =>
    useUserPosts({ user_id: '4', posts, page: { page: 2, nextPage: true } }),
  );
  // Post 101 is in the grid's posts as well as in this answer, and must be listed once.
  await sandbox.answer(PAGES, {
    data: { posts: [{ id: 101 }, { id: 9 }], pagination: { currentPage: 3, lastPage: 3 } },
  });

  // Two calls at the same moment must share one request, which is why page 3 appears once in the
  // queries below.
  await act(() => Promise.all([result.current.loadMore(), result.current.loadMore()]));
  expect(result.current).toMatchObject({ items: [{ id: '101' }, { id: '9' }], hasMore: false });

  // A pull leaves the grid's position behind and asks for page 1, not for page 2 or 3.
  await act(() => result.current.refresh());
  expect((await sandbox.requests(PAGES)).map(({ query }) => query.page)).toEqual(['3', '1']);
});

test('misses none after a post of the grid was deleted, which moves the later ones up', async () => {
  await signInAs(sandbox, 'ava');
  const posts = compact([await fetchPost('101'), await fetchPost('102')]);
  const { result } = await renderHook(() =>
    useUserPosts({ user_id: '4', posts, page: { page: 2, nextPage: true } }),
  );
  // The deletion shifts later posts one place up, so one can slip from page 3 into page 2, which
  // the grid had already read.
  await act(async () => markPostDeleted('101'));
  // The first answer is for page 3 and the second for page 2, read again. There 102 is known
  // already and 9 is the post that moved up, so it goes before 8.
  for (const ids of [[8], [102, 9]])
    await sandbox.answer(PAGES, { data: { posts: ids.map((id) => ({ id })) } });
  await act(() => result.current.loadMore());
  expect(result.current.items.map(({ id }) => id)).toEqual(['102', '9', '8']);
  expect((await sandbox.requests(PAGES)).map(({ query }) => query.page)).toEqual(['3', '2']);
});
