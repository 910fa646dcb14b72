/*
 * Tests the feed's post card against a sandboxed server and the app's own store. `loadFeed` puts
 * one post into the store, `Feed` draws the list from there, and the tests act on it and look at
 * the screen, at `firstPost` in the store or at what `fetchPost` reads back. Calls that are lost
 * or refused show which changes stay and which are taken back. The last two tests render the card
 * directly, to give one mounted card a second post.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { invariant } from 'es-toolkit';

import { Fennik } from '@/core/api/Fennik';
import { setPostList } from '@/core/store/slices/postListActions';
import { store } from '@/core/store/store';
import { useAppSelector } from '@/core/store/useAppSelector';
import { announceBlock } from '@/core/user/blockedMembers';
import { usePostActions } from '@/social/post/actions/usePostActions';
import { fetchPost } from '@/social/post/fetchPost';
import type { Post } from '@/social/post/Post';
import { device } from '@/testing/device';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { FeedPostCard, type FeedPostCardProps } from './FeedPostCard';

const sandbox = setUpSandbox();
const firstPost = () => store.getState().appReducer.postList[0];

/**
 * `changes` go into the store's copy alone; the server keeps the post as it was seeded.
 */
async function loadFeed(postId: string, changes: Partial<Post> = {}, member = 'ava') {
  await signInAs(sandbox, member);
  const seeded = await fetchPost(postId);
  invariant(seeded, `No post ${postId}`);
  const post = { ...seeded, ...changes };
  store.dispatch(setPostList([post]));
  return post;
}

function Feed(props: Partial<FeedPostCardProps>) {
  const posts = useAppSelector((state) => state.appReducer.postList);
  return posts.map((post) => <FeedPostCard key={post.id} {...props} post={post} />);
}

const renderFeed = (props: Partial<FeedPostCardProps> = {}) =>
  render(<Feed {...props} />, { wrapper: withStore });

test('a like and a save show at once and reach the server', async () => {
  const { numberOfLikes } = await loadFeed('102');
  await renderFeed();
  await press('Like');
  await press('Save');
  expect(screen.getByRole('button', { name: `Likes: ${numberOfLikes + 1}` })).toBeOnTheScreen();
  // The save is sent only after `BURST_MS`, half a second, so the server is asked until it tells
  // both.
  await waitFor(async () =>
    expect(await fetchPost('102')).toMatchObject({ alreadyLiked: true, alreadySaved: true }),
  );
});

test('a like whose answer is lost stays, and the next tap takes it back', async () => {
  await loadFeed('102');
  await renderFeed();
  await sandbox.lose('POST post/:id/react');
  await press('Like');
  await waitFor(async () => expect(await fetchPost('102')).toMatchObject({ alreadyLiked: true }), {
    timeout: 5000,
  });
  // A rollback could still come late, so everything is left to finish before the like is checked.
  await settle(sandbox);
  expect(firstPost()?.alreadyLiked).toBe(true);
  await press('Like');
  await waitFor(async () => expect(await fetchPost('102')).toMatchObject({ alreadyLiked: false }), {
    timeout: 5000,
  });
});

test('a refused reaction takes its like back without a word', async () => {
  const post = await loadFeed('102');
  const { result } = await renderHook(() => usePostActions(post));
  await sandbox.fail('PUT post/:id/emoji');
  await act(() => result.current.react('🔥'));
  // The reaction counts as a like, so the mark is on before the server's refusal takes it back.
  expect(firstPost()?.alreadyLiked).toBe(true);
  await waitFor(() =>
    expect(firstPost()).toMatchObject({ alreadyLiked: false, numberOfLikes: post.numberOfLikes }),
  );
  expect(device.toasts).toEqual([]);
});

test('a reaction stops at the username gate', async () => {
  const post = await loadFeed('102', {}, 'user482913');
  const { result } = await renderHook(() => usePostActions(post));
  // The post is not liked yet, so `react` asks `mayTakePart` first and stops there. On a liked
  // post it would skip that gate.
  await act(() => result.current.react('🔥'));
  expect(device.alerts.open).toMatchObject([{ title: 'Choose a username to join in' }]);
  expect(firstPost()?.alreadyLiked).toBe(false);
});

// What `onFollow` resolves to decides: true removes the button, false leaves it for another try.
test.each([
  [true, 0],
  [false, 1],
])('after a follow that ends in %s, %i follow buttons are left', async (outcome, buttons) => {
  await loadFeed('110');
  await renderFeed({ onFollow: async () => outcome });
  await press('Follow');
  await waitFor(() => expect(screen.queryAllByRole('button', { name: 'Follow' })).toHaveLength(buttons));
});

test('the hidden panel unfollows its own author, and returns when the undo fails', async () => {
  const post = await loadFeed('102', { alreadyHidden: true });
  const onUnJoin = jest.fn();
  await renderFeed({ onUnJoin });
  await press(/^Unjoin Liam/);
  expect(onUnJoin).toHaveBeenCalledWith('DELETE', post);

  // `alreadyHidden` was set in the store alone. The server has to hide the post too, as
  // `switchPost` looks first and would otherwise find nothing to undo.
  await Fennik.hidePost('102');
  await sandbox.fail('POST post/:id/hide');
  await press('Undo');
  expect(await screen.findByText('Post hidden')).toBeOnTheScreen();
});

test('a repost quotes its source until the member blocks the author', async () => {
  const source = await loadFeed('110');
  // This second call replaces the list, so the card on screen is the repost and `source` appears
  // only inside it.
  await loadFeed('102', { parent: source, parentId: source.id });
  await renderFeed();
  const author = `@${source.createByUser?.username}`;
  expect(screen.getByText(author)).toBeOnTheScreen();

  // The card is already drawn and has to react to the announcement.
  await act(async () => announceBlock(source.createByUserId ?? ''));
  expect(screen.queryByText(author)).toBeNull();
  expect(screen.getByText('The original post is no longer available.')).toBeOnTheScreen();
});

test('the photo of a repost takes a like, and takes it back', async () => {
  const photo = { url: 'https://files.example/camp.jpg', mimetype: 'image/jpeg', filename: '' };
  const source = await loadFeed('110', { files: [photo], fanLock: undefined });
  await loadFeed('102', { parent: source, parentId: source.id, files: [] });
  await renderFeed();
  await press(/^Photo 1 of 1/);
  // The card has one too.
  const like = () => fireEvent.press(screen.getAllByRole('button', { name: 'Like' }).at(-1)!);
  // The second button belongs to the opened photo; pressed too early, `like` would hit the card's.
  await waitFor(() => expect(screen.getAllByRole('button', { name: 'Like' })).toHaveLength(2));
  await like();
  // The store holds the repost, so the like goes to it and not to the source of the photo.
  expect(firstPost()?.alreadyLiked).toBe(true);
  await like();
  expect(firstPost()?.alreadyLiked).toBe(false);
});

test('each link of a text opens its own address', async () => {
  await loadFeed('301');
  await renderFeed();
  await fireEvent.press(screen.getByText('forno.example'));
  expect(device.links.opened).toEqual(['https://www.forno.example/wood']);
});

test.each([
  ['صباح الخير #coffee', '\u200Fmaya صباح الخير \u2068#coffee\u2069'],
  ['☕️ Coffee is قهوة', 'maya ☕️ Coffee is قهوة'],
  ['@[Liam](2) شكرا', '\u200Fmaya \u2068@Liam\u2069 شكرا'],
  ['#قهوة is coffee.', 'maya \u2068#قهوة\u2069 is coffee.'],
])('the text "%s" reads in its own direction behind its author’s name', async (content, shown) => {
  await loadFeed('101', { content });
  await renderFeed();
  expect(screen.getByText(shown)).toBeVisible();
});

test('a translation can be asked for again after a rate limit', async () => {
  await loadFeed('110');
  await renderFeed();
  // One refusal is set up, so the second press gets through if the button is still there.
  await sandbox.fail('GET post/:id/translation', { status: 429, code: 'TRANSLATE_RATE_LIMIT' });
  await press('Translate post');
  await screen.findByText('Too many translations, try again later.');
  await press('Translate post');
  expect(await screen.findByText('Translated from Italian · Corvanta AI')).toBeOnTheScreen();
});

test('a picture that only the fetched preview marks as sensitive is covered', async () => {
  await loadFeed('308');
  await renderFeed();
  expect(await screen.findByText('Sensitive content')).toBeOnTheScreen();
});

test('an open quote stays with its post when the list gives the row to another', async () => {
  const post = await loadFeed('102');
  const other = await fetchPost('110');
  invariant(other, 'No post 110');
  const { rerender } = await render(<FeedPostCard post={post} />, { wrapper: withStore });
  await press('Repost');
  await press('Quote');
  await fireEvent.changeText(screen.getByPlaceholderText(/./), 'Look at this');

  // Without a key React keeps the same card and its state, as a list that recycles its rows does.
  await rerender(<FeedPostCard post={other} />);
  expect(screen.getByDisplayValue('Look at this')).toBeOnTheScreen();
  // The quote has to go to 102, where it was begun, though the card now shows 110.
  await press('Quote');
  await waitFor(async () =>
    expect(await sandbox.requests('POST post/:id/repost')).toMatchObject([
      { path: expect.stringContaining('102'), body: { content: 'Look at this' } },
    ]),
  );
});

test('an open photo outlasts the card that the list hands to another post', async () => {
  const photo = { url: 'https://files.example/camp.jpg', mimetype: 'image/jpeg', filename: '' };
  const post = await loadFeed('102', { files: [photo], fanLock: undefined });
  const onOpenMedia = jest.fn();
  const { rerender } = await render(<FeedPostCard post={post} onOpenMedia={onOpenMedia} />, {
    wrapper: withStore,
  });
  await press(/^Photo 1 of 1/);
  await screen.findByLabelText('View picture');
  expect(onOpenMedia).not.toHaveBeenCalled();
  // The new post has no files, so a viewer that read them from the card would lose its picture.
  await rerender(<FeedPostCard post={{ ...post, id: '103', files: [] }} />);
  expect(screen.getAllByLabelText('View picture')[0]).toBeOnTheScreen();
});
