/*
 * Checks what usePostDetail gives for a post that cannot be had, with a signed-in user and a
 * sandbox in place of the server. It covers which failures also take the post out of the feed
 * list, and which ids are turned away before a request is made.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { compact } from 'es-toolkit';

import { setPostList } from '@/core/store/slices/postListActions';
import { store } from '@/core/store/store';
import { fetchPost } from '@/social/post/fetchPost';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { usePostDetail } from './usePostDetail';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox, 'ava'));

/**
 * Waits for loading to end, which happens on success and on failure alike, so a falsy result alone
 * does not tell a failed load from a missing post.
 */
async function load(postId: string) {
  const { result } = await renderHook(() => usePostDetail(postId), { wrapper: withStore });
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  return result.current.post;
}

// The count in the feed tells the cases apart: the first two answers mean that the post is gone,
// while a 500 says nothing about it, so it stays.
test.each([
  [{ status: 404 }, 0],
  [{ status: 400, body: { message: 'Post Not-Found' } }, 0],
  [{ status: 500 }, 1],
])('after %j the post is missing, and the feed keeps %i of it', async (failure, kept) => {
  // The post must be fetched before the failure is set up, or this request would meet it too.
  store.dispatch(setPostList(compact([await fetchPost('101')])));
  await sandbox.fail('GET post/:id', failure);

  expect(await load('101')).toBeFalsy();
  expect(store.getState().appReducer.postList).toHaveLength(kept);
});

test.each(['', '..'])('the id "%s" is missing without a request', async (postId) => {
  // Signing in may already have made requests, so the count is compared with the one before and
  // not with zero.
  const before = await sandbox.requests();
  expect(await load(postId)).toBeFalsy();
  expect(await sandbox.requests()).toHaveLength(before.length);
});
