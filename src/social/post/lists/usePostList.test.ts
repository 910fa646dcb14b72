/*
 * Checks that paging still reaches each remaining post when a block shortens the list on the
 * server between two loads.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { range } from 'es-toolkit';

import { announceBlock } from '@/core/user/blockedMembers';
import { readPost } from '@/social/post/readPost';

import { usePostList } from './usePostList';

test('a block hides no later post, all of which move up', async () => {
  // Ids 1 to 8, in pages of four. Member 4 wrote posts 1 and 2.
  let posts = range(1, 9).map((id) => readPost({ id, createByUserId: id < 3 ? 4 : 5 })!);
  const { result } = await renderHook(() =>
    usePostList(['posts'], async (page) => ({
      items: posts.slice(page * 4 - 4, page * 4),
      hasMore: page < 2,
    })),
  );
  await waitFor(() => expect(result.current.items).toHaveLength(4));
  // Posts 5 and 6 now fall on page 1, which was already read, and page 2 holds just 7 and 8.
  // Reading page 2 alone would miss them.
  posts = posts.slice(2);
  await act(async () => announceBlock('4'));
  await act(() => result.current.loadMore());
  expect(result.current.items.map(({ id }) => Number(id))).toEqual(range(3, 9));
});
