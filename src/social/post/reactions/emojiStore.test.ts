/*
 * Tests the reaction rules by themselves, then the store and setReaction together against a
 * sandboxed server. The later tests sign in, render the hook as a card would, and compare what it
 * shows after picks that succeed, fail or lose their connection, after a change of account, and
 * after somebody else reacts.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { MINUTE_MS } from '@/lib/durations';
import { fetchPost } from '@/social/post/fetchPost';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { loadPostEmojis, usePostEmoji } from './emojiStore';
import { HEART, reactionAfterPick, withReaction } from './PostEmojiState';
import { setReaction } from './setReaction';

const sandbox = setUpSandbox();
const PUT = 'PUT post/:id/emoji';

/**
 * Waits until the hook has a state, so that a test starts from loaded reactions and not from
 * undefined.
 */
async function watchPost() {
  await signInAs(sandbox);
  const post = (await fetchPost('102'))!;
  const { result } = await renderHook(() => usePostEmoji('102'));
  await waitFor(() => expect(result.current).toBeDefined());
  const pick = (...emojis: string[]) =>
    act(async () => {
      // The picks all start before any is awaited, so a later one overlaps those before it.
      // allSettled keeps a rejection from ending the test and lets its status be checked.
      const picks = await Promise.allSettled(emojis.map((emoji) => setReaction(post, emoji)));
      return picks.map(({ status }) => status);
    });
  return { shown: result, pick };
}

test.each([
  [null, '🔥', '🔥'],
  [null, HEART, HEART],
  ['🔥', '🔥', null],
  ['🔥', HEART, null],
  ['🔥', '😂', '😂'],
])('with %s, picking %s sends %s', (mine, picked, sent) => {
  expect(reactionAfterPick(mine, picked)).toBe(sent);
});

test('a reaction moves the member’s vote and ranks the top again', () => {
  const top = [
    { emoji: '🔥', count: 3 },
    { emoji: '😂', count: 3 },
    { emoji: '😢', count: 1 },
  ];
  // 😂 goes from 3 to 4 and passes 🔥, while 😢 goes from 1 to 0 and leaves the list.
  expect(withReaction({ mine: '😢', top }, '😂').top).toEqual([
    { emoji: '😂', count: 4 },
    { emoji: '🔥', count: 3 },
  ]);
});

test('a refused pick leaves the later one alone', async () => {
  const { shown, pick } = await watchPost();
  // One failure for two picks: neither promise rejects, and the later emoji is the one that stays.
  await sandbox.fail(PUT);
  expect(await pick('😢', '🔥')).toEqual(['fulfilled', 'fulfilled']);
  expect(shown.current?.mine).toBe('🔥');
});

test('when every pick fails, the state from before the first returns', async () => {
  const { shown, pick } = await watchPost();
  const before = shown.current;
  // With the failure set up twice, both picks reject and no optimistic value may remain.
  await sandbox.fail(PUT);
  await sandbox.fail(PUT);
  expect(await pick('😢', '🔥')).toEqual(['rejected', 'rejected']);
  expect(shown.current).toEqual(before);
});

test.each(['lose', 'drop'] as const)('a reaction that met a dropped line stays (%s)', async (spoil) => {
  const { shown, pick } = await watchPost();
  await sandbox[spoil](PUT);
  expect(await pick('🔥')).toEqual(['fulfilled']);
  expect(shown.current?.mine).toBe('🔥');
});

test('the next account does not inherit a reaction', async () => {
  const { shown, pick } = await watchPost();
  await pick('🔥');
  await act(() => signInAs(sandbox, 'noah'));
  // Passes for undefined as well as null, so it does not matter whether the new account's
  // reactions have loaded yet.
  expect(shown.current?.mine).toBeFalsy();
});

test('what others pick shows once the page is read anew, or a card is drawn later, with one request for the page', async () => {
  await signInAs(sandbox);
  const page = ['102', '103'];
  const react = (emoji: string) => sandbox.actAs('liam', 'PUT', '/api/post/102/emoji', { emoji });
  const counted = () => sandbox.requests('GET post/emoji');
  await react('🔥');
  loadPostEmojis(page);
  // The card asks for 102 while the page is still waiting for its batch. Both land in the same
  // set, so one request goes out.
  const card = await renderHook(() => usePostEmoji('102'));
  const emojis = () => card.result.current?.top.map(({ emoji }) => emoji);
  await waitFor(() => expect(emojis()).toContain('🔥'));

  await react('🙃');
  // An explicit load does not look at the age of what is known, so it asks again right away.
  await act(() => loadPostEmojis(page));
  await waitFor(() => expect(emojis()).toContain('🙃'));

  await react('😢');
  const now = Date.now();
  // Two minutes is past the one minute for which a batch counts as fresh, so drawing the cards
  // asks for it again.
  jest.spyOn(Date, 'now').mockImplementation(() => now + 2 * MINUTE_MS);
  await renderHook(() => page.map(usePostEmoji));
  await waitFor(() => expect(emojis()).toContain('😢'));
  // The first load, the explicit reload and the one after the clock moved, each for both posts at
  // once.
  expect(await counted()).toHaveLength(3);
});
