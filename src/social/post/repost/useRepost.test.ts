/*
 * Runs `useRepost` against a sandbox in place of the server, and checks what the member would
 * notice: the state and count, the toasts, the alert, and what is left on the server. Each test
 * signs in first, and a route is spoiled before the toggle that should meet the trouble. Many
 * checks turn on one fact: the server only toggles, so a call sent once too often undoes the
 * repost.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { invariant } from 'es-toolkit';

import { getCurrentUser } from '@/core/store/getCurrentUser';
import { getPostListAction } from '@/core/store/listThunks';
import { store } from '@/core/store/store';
import { notifyAccountChange } from '@/lib/accountChange';
import { isPostDeleted } from '@/social/post/actions/deletedPosts';
import { deleteOwnPost } from '@/social/post/actions/deleteOwnPost';
import { fetchUserPosts } from '@/social/post/lists/fetchUserPosts';
import { readPost } from '@/social/post/readPost';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { useRepost } from './useRepost';

const sandbox = setUpSandbox();

/**
 * Reads the raw fields through `readPost`, and stops at once if they make no post. It returns the
 * live `result`, so `current` has to be read anew after each `act`.
 */
async function show(sent: object) {
  const post = readPost(sent);
  invariant(post, 'Not a post');
  return (await renderHook(() => useRepost(post))).result;
}

// Post 900 resolves to target 102, so its toggle also reaches the hook of the source, while quote
// 901 is its own target and stays as it was. The two spaces are trimmed to no words and go out as
// a plain repost. After the account change the noted state is gone, and the source shows what it
// was read with.
test('a plain repost acts on its source, whose buttons follow until the account changes', async () => {
  await signInAs(sandbox);
  const source = await show({ id: 102 });
  const quote = await show({ id: 901, parentId: 102, content: 'Look' });
  const plain = await show({ id: 900, parentId: 102 });

  await act(() => plain.current.toggle('  '));
  await waitFor(() => expect(device.toasts).toEqual(['Reposted to your Fennik']));
  expect([source.current, quote.current]).toMatchObject([{ reposted: true, count: 1 }, { reposted: false }]);
  await act(() => notifyAccountChange());
  expect(source.current.reposted).toBe(false);
});

// Without a usable answer the post itself has to tell what happened. Sending the toggle again
// would delete the repost that did arrive, so a state of reposted with a count of 1 is the proof.
test.each([
  ['was lost', 'lose'],
  ['says nothing', 'shorten'],
] as const)('a repost whose answer %s is shown, and not taken back', async (_, spoil) => {
  await signInAs(sandbox);
  const repost = await show({ id: 102 });
  await sandbox[spoil]('POST post/:id/repost');
  await act(() => repost.current.toggle('Look'));
  await waitFor(() => expect(device.toasts).toEqual(['Reposted to your Fennik']));
  expect(repost.current).toMatchObject({ reposted: true, count: 1 });
});

// The first try ends without an answer, and reading the post fails too, hence the error toast.
// `setReposted` remembers the words of that try, sees that the new ones differ, and takes the old
// repost back before it sends the quote. The empty first try counts as well, since `??` keeps an
// empty string and that differs from the quote.
test.each(['', 'Worth the clim'])(
  'a quote takes the place of the repost before it whose answer got lost: "%s"',
  async (first) => {
    await signInAs(sandbox);
    const repost = await show({ id: 102 });
    await loseForGood(sandbox, 'POST post/:id/repost', 'GET post/:id', () =>
      act(() => repost.current.toggle(first)),
    );
    await waitFor(() => expect(device.toasts).toEqual(['Could not repost. Try again.']));

    await sandbox.drop('POST post/:id/repost');
    await act(() => repost.current.toggle('Worth the climb'));
    await waitFor(() => expect(device.toasts).toHaveLength(2));
    expect(repost.current).toMatchObject({ reposted: true, count: 1 });
    expect(await sandbox.countRecords('Worth the climb')).toBe(1);
  },
);

// One code has words of its own, the other falls back to the general message. The count starts at
// 4 so that the expected 5 can be seen to go back to 4, and not merely to 0.
test.each([
  ['REPOST_NOT_PUBLIC', 'Only public posts can be reposted.'],
  ['OTHER', 'Could not repost. Try again.'],
])('a repost refused with %s goes back', async (error, toast) => {
  await signInAs(sandbox);
  await sandbox.fail('POST post/:id/repost', { status: 403, body: { error } });
  const repost = await show({ id: 103, numberOfReposts: 4 });
  await act(() => repost.current.toggle());
  await waitFor(() => expect(device.toasts).toEqual([toast]));
  expect(repost.current).toMatchObject({ reposted: false, count: 4 });
});

// The hook still holds the post as not reposted when the quote arrives from elsewhere. A blind
// toggle would delete that quote, so the feed must still contain its words afterwards.
test('a quote that another phone has posted meanwhile outlives a plain repost', async () => {
  await signInAs(sandbox);
  const repost = await show({ id: 102 });
  await sandbox.actAs('ava', 'POST', '/api/post/102/repost', { content: 'Worth the climb' });
  await act(() => repost.current.toggle());
  await waitFor(() => expect(device.toasts).toEqual(['Reposted to your Fennik']));
  expect(repost.current.reposted).toBe(true);
  const feed = await sandbox.actAs('ava', 'GET', '/api/post?page=1&limit=20');
  expect(JSON.stringify(feed)).toContain('Worth the climb');
});

// The quote is deleted through `deleteOwnPost` and not through the hook, yet the hook of post 102
// has to follow, with its count going from 1 back to 0.
test('who deletes their quote has taken the repost back', async () => {
  await signInAs(sandbox);
  const repost = await show({ id: 102 });
  await act(() => repost.current.toggle('Look'));
  await waitFor(() => expect(repost.current).toMatchObject({ reposted: true, count: 1 }));
  const quote = readPost({ id: 105, content: 'Look', parentId: 102, parent: { id: 102 } });
  invariant(quote, 'Not a post');
  await act(() => deleteOwnPost(quote));
  expect(repost.current).toMatchObject({ reposted: false, count: 0 });
});

test.each([
  ['a plain repost goes at once', '', false],
  ['a quote asks first, as its words go with it', 'Worth the climb', true],
])('%s, and leaves every list', async (_, words, asks) => {
  await signInAs(sandbox);
  const repost = await show({ id: 102 });
  await act(() => repost.current.toggle(words));
  await waitFor(() => expect(repost.current).toMatchObject({ reposted: true, busy: false }));
  // Read before the removal, as its id is needed at the end, when the post has left the list.
  const [own] = (await fetchUserPosts(getCurrentUser()?.id ?? '', 1)).items;

  // Holding the member's own posts keeps `removeRepost` searching, so the next check sees the
  // expected state, 1 − 1 = 0, before anything is settled.
  const release = await sandbox.hold('GET post/media-files/:id');
  await act(() => repost.current.toggle());
  expect(repost.current).toMatchObject({ reposted: false, count: 0 });
  await release();
  if (asks) {
    await waitFor(() => expect(device.alerts.open).toHaveLength(1));
    // Declining makes `removeRepost` return false, and the state from before is noted again. No
    // toast comes of it, so the list at the end has just two. The second toggle then goes through
    // with the deletion.
    await act(async () => device.alerts.press('Cancel'));
    await waitFor(() => expect(repost.current).toMatchObject({ reposted: true, busy: false }));
    await act(() => repost.current.toggle());
    await waitFor(() => expect(device.alerts.open).toHaveLength(1));
    await act(async () => device.alerts.press('Delete post'));
  }
  await waitFor(() => expect(device.toasts).toEqual(['Reposted to your Fennik', 'Repost removed']));
  expect(repost.current.reposted).toBe(false);
  expect(isPostDeleted(own?.id)).toBe(true);
});

// When the list cannot be read, `findOwnRepost` ends unsure. A plain repost made in this session
// is still known through `isKnownPlain` and goes without a question, but a quote has to ask.
test.each([
  ['a plain repost goes', 'hold', ''],
  ['a quote asks', 'hold', 'Worth the climb'],
  ['a quote asks', 'fail', 'Worth the climb'],
] as const)('while the own posts are out of reach, %s: %s', async (_, spoil, words) => {
  await signInAs(sandbox);
  const repost = await show({ id: 102 });
  await act(() => repost.current.toggle(words));
  await waitFor(() => expect(repost.current).toMatchObject({ reposted: true, busy: false }));
  const feed = (await fetchUserPosts(getCurrentUser()?.id ?? '', 1)).items;
  // With the search without result, `removeRepost` looks for the repost in the store's list, so
  // the feed has to be there for the post to be marked as deleted.
  store.dispatch(getPostListAction({ list: feed }));
  await sandbox[spoil]('GET post/media-files/:id');

  await act(() => repost.current.toggle());
  if (words) {
    // The search may take its full 2000 ms before the alert opens, which is longer than `waitFor`
    // waits by default.
    await waitFor(() => expect(device.alerts.open).toHaveLength(1), { timeout: 4000 });
    await act(async () => device.alerts.press('Delete post'));
  }
  await waitFor(() => expect(device.toasts).toContain('Repost removed'), { timeout: 4000 });
  expect(repost.current).toMatchObject({ reposted: false, count: 0 });
  expect(isPostDeleted(feed[0]?.id)).toBe(true);
});
