/*
 * Checks that what a member does to a post on one screen shows on another that holds an older
 * copy, and that the sandbox server agrees. Most cases start from openTwice, act through the upper
 * screen or directly through an action, and then read the lower one. Waiting comes before the
 * server checks because changes can show before their requests have ended.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { invariant } from 'es-toolkit';

import { blockedMembers } from '@/core/user/blockedMembers';
import { mergeIntoUser } from '@/core/user/mergeIntoUser';
import { useKept } from '@/lib/useChanged';
import { useCommentThread } from '@/social/comments/useCommentThread';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { blockAuthor } from './actions/blockAuthor';
import { deleteOwnPost } from './actions/deleteOwnPost';
import { markPostEdited } from './actions/editedPosts';
import { changeFollow } from './actions/followUser';
import { usePostActions } from './actions/usePostActions';
import { fetchPost } from './fetchPost';
import { useOlderLike } from './older/useOlderLike';
import type { Post } from './Post';
import { postChanges, useShownPost } from './postChanges';
import { fetchEmojiStates } from './reactions/emojiApi';
import { usePostEmoji } from './reactions/emojiStore';
import { useRepost } from './repost/useRepost';

const sandbox = setUpSandbox();

/** A screen that acts on the post, over one that loaded it earlier and keeps its own copy. */
async function openTwice(postId: string) {
  await act(() => signInAs(sandbox));
  // Both screens get this same object and it is never replaced. Anything newer that they show must
  // therefore come from the shared change stores.
  const copy = await fetchPost(postId);
  invariant(copy, `No post ${postId}`);
  const below = await renderHook(
    () => {
      // Two filters in a row: the first goes by post id, the second by the author's id. isListed
      // turns false when either drops the single post.
      const kept = useKept(postChanges, [copy], ({ id }) => id);
      return {
        post: useShownPost(copy),
        isListed: useKept(blockedMembers, kept, ({ createByUserId }) => createByUserId).length > 0,
        repost: useRepost(copy),
      };
    },
    { wrapper: withStore },
  );
  const above = await renderHook(
    () => {
      // The actions receive the shown post and not the loaded copy, so a second toggle starts from
      // the state that the first one left.
      const post = useShownPost(copy);
      return { post, ...usePostActions(post), olderLike: useOlderLike(post), repost: useRepost(post).toggle };
    },
    { wrapper: withStore },
  );
  // The result holders are returned, not their values, so that a test reads the latest render
  // through current.
  return { below: below.result, above: above.result };
}

type Screen = Awaited<ReturnType<typeof openTwice>>['above']['current'];

// Each row has a name, the action and the fields it must change. A reaction is expected to set
// alreadyLiked, because it counts as a like.
test.each<[string, (screen: Screen) => unknown, Partial<Post>]>([
  ['like', ({ toggleLike }) => toggleLike(), { alreadyLiked: true }],
  ['like in the viewer', ({ olderLike }) => olderLike(), { alreadyLiked: true }],
  ['reaction', ({ react }) => react('🔥'), { alreadyLiked: true }],
  ['save', ({ toggleSave }) => toggleSave(), { alreadySaved: true }],
  ['follow', ({ post }) => changeFollow(post.createByUserId ?? '', 'POST'), { isFollowed: true }],
])('a %s shows on the screen below, and the server holds it', async (_name, doIt, expected) => {
  const { below, above } = await openTwice('110');
  // Without this check a post that already had the mark would pass without the action doing
  // anything.
  expect(below.current.post).not.toMatchObject(expected);
  // The promise is dropped with void, so act does not wait for the action's own result. The waits
  // below watch for its effects.
  await act(async () => void doIt(above.current));
  await waitFor(() => expect(below.current.post).toMatchObject(expected));
  const onServer = () => act(() => fetchPost('110'));
  await waitFor(async () => expect(await onServer()).toMatchObject(expected));
  // Checked again because the fetches above also report to the change stores, and their answers
  // must not undo what is shown.
  expect(below.current.post).toMatchObject(expected);
});

test('so do the comments that are written and deleted there, in their number, also where they cannot be counted again', async () => {
  const { below } = await openTwice('110');
  const { numberOfComments } = below.current.post;
  const { result: thread } = await renderHook(() => useCommentThread('110'), { wrapper: withStore });
  for (const text of ['One', 'Two']) {
    thread.current.draft.setText(text);
    await act(() => thread.current.post());
  }
  await waitFor(() => expect(below.current.post).toMatchObject({ numberOfComments: numberOfComments + 2 }));
  // The thread must really hold as many comments as the post claims, the starting number plus the
  // two written here.
  await waitFor(() => expect(thread.current.comments.data).toHaveLength(numberOfComments + 2));
  // From here on the post cannot be loaded again, so the lower number has to be worked out
  // locally: plus 2, minus the one removed, leaves plus 1.
  await sandbox.fail('GET post/:id', { times: Infinity });
  await act(async () => thread.current.remove(thread.current.comments.data![0]!));
  await waitFor(() => expect(below.current.post).toMatchObject({ numberOfComments: numberOfComments + 1 }));
});

test('one’s own posts carry the name and the photo that one has now', async () => {
  const { below } = await openTwice('105');
  const changes = { firstName: 'Eve', avatarUrl: 'https://a.example/new.jpg' };
  await act(() => mergeIntoUser('1', changes));
  expect(below.current.post.createByUser).toMatchObject(changes);
  // The server's later name has to replace the local one: Eve becomes Ada once the post is fetched
  // again.
  await sandbox.updateMember('ava', { firstName: 'Ada' });
  await act(() => fetchPost('105'));
  expect(below.current.post.createByUser).toMatchObject({ firstName: 'Ada' });
  // Post 110 has another author, who must not pick up the member's new name.
  const other = await openTwice('110');
  expect(other.below.current.post.createByUser).not.toMatchObject({ firstName: 'Ada' });
});

/**
 * The member's own emoji on post 110 as the server has it, read past the local store.
 */
const fetchEmoji = async () => (await fetchEmojiStates(['110']))['110']?.mine;

test.each(['fails', 'is taken back at once'])(
  'a reaction that others still see shows again where its unlike %s',
  async (how) => {
    const { above } = await openTwice('110');
    const shown = await renderHook(() => usePostEmoji('110'));
    await waitFor(() => expect(shown.result.current).toBeDefined());
    await act(async () => above.current.react('😂'));
    await waitFor(async () => expect(await fetchEmoji()).toBe('😂'));
    if (how === 'fails') await sandbox.fail('POST post/:id/react');
    await act(async () => above.current.toggleLike());
    // The emoji goes at once, before the outcome of the request is known.
    expect(shown.result.current?.mine).toBeNull();
    // The second tap likes the post again, and has to bring back the earlier emoji rather than a
    // plain like.
    if (how !== 'fails') await act(async () => above.current.toggleLike());
    await waitFor(() => expect(shown.result.current?.mine).toBe('😂'));
    expect(await fetchEmoji()).toBe('😂');
  },
);

test('an emoji that is picked while the like is still on its way stays', async () => {
  const { above } = await openTwice('110');
  // Holds back the answer to the like, so that the pick below happens while that request is still
  // open.
  const release = await sandbox.hold('POST post/:id/react');
  await act(async () => above.current.toggleLike());
  // Makes sure the like has really been sent before the emoji is picked. Otherwise the two might
  // never overlap.
  await waitFor(async () => expect(await sandbox.requests('POST post/:id/react')).toHaveLength(1));
  await act(async () => above.current.react('😂'));
  await release();
  await waitFor(async () => expect(await fetchEmoji()).toBe('😂'));
  expect(await act(() => fetchPost('110'))).toMatchObject({ alreadyLiked: true });
});

test('so do a repost, an edit and a block, and a deletion', async () => {
  const { below, above } = await openTwice('102');
  await act(async () => above.current.repost());
  await waitFor(() => expect(below.current.repost.reposted).toBe(true));
  await act(async () => markPostEdited({ ...above.current.post, content: 'Mended', numberOfLikes: 0 }));
  // Compares the whole post, so the two screens must agree on every field and not just on the
  // content.
  expect(below.current.post).toEqual({ ...above.current.post, content: 'Mended' });

  // Not awaited yet, because the confirmation is answered only on the next line. Waiting here
  // first would leave the alert unanswered.
  const blocking = blockAuthor({ id: above.current.post.createByUserId ?? '', username: 'liam' });
  device.alerts.press('Block');
  await act(() => blocking);
  expect(below.current.isListed).toBe(false);

  // Opens a fresh pair of screens on one of the member's own posts, since the pair above has
  // already lost its post to the block.
  const own = await openTwice('105');
  await sandbox.lose('DELETE post/:id');
  await act(() => deleteOwnPost(own.above.current.post));
  expect(own.below.current.isListed).toBe(false);
});
