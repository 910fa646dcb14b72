/*
 * Checks which post a repost removal acts on, and that the callback disappears afterwards. Both
 * tests sign in to the sandbox, render the hook with a marked post and call what it returns.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { fetchPost } from '@/social/post/fetchPost';
import { readPost } from '@/social/post/readPost';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { useRepostRemoval } from './useRepostRemoval';

const sandbox = setUpSandbox();
/**
 * Has a parent and no content, so its removal concerns the source, post 102.
 */
const repost = readPost({ id: 900, parentId: 102, alreadyReposted: true });

test('a repost that the server no longer has, because another phone removed it, does not come back', async () => {
  await signInAs(sandbox);
  const { result } = await renderHook(() => useRepostRemoval(repost, jest.fn()), { wrapper: withStore });

  await act(() => result.current?.());
  await waitFor(() => expect(device.toasts).toEqual(['Repost removed']));
  expect(result.current).toBeUndefined();
  // Asks for the source, since that is where the member's mark is kept.
  expect(await fetchPost('102')).toMatchObject({ alreadyReposted: false });
});

test('of a quote that the member has reposted, the repost of the quote is taken back', async () => {
  await signInAs(sandbox);
  await sandbox.answer('POST post/901/repost', { data: { reposted: false, numberOfReposts: 0 } });
  // With content of its own the quote is the target itself, 901 and not its parent 102.
  const quote = readPost({ id: 901, parentId: 102, content: 'Look', alreadyReposted: true });
  const { result } = await renderHook(() => useRepostRemoval(quote, jest.fn()), { wrapper: withStore });
  await act(() => result.current?.());
  await waitFor(() => expect(result.current).toBeUndefined());
  // The array must match in length too, so a second request, for instance to 102, would fail the
  // test.
  expect(await sandbox.requests('POST post/:id/repost')).toMatchObject([
    { path: expect.stringContaining('901') },
  ]);
});
