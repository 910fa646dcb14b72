/*
 * Exercises the channel API against a sandboxed server, mostly by breaking it: answers get
 * refused, lost or dropped, and the calls must still end in one known state. The tests that use
 * the network sign in first, since the channel belongs to the member. A function taken once from
 * `newChannels.begin()` stands for one creation, so calling it again repeats that creation, while
 * another `begin()` starts a new one. The last two tests work on plain values and send nothing.
 */
import { loseForGood } from '@/testing/loseForGood';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { readChannelMessage, withOwnReaction } from './Channel';
import * as api from './channelsApi';

const sandbox = setUpSandbox();
const failWith = (data: object) => ({ response: { status: 400, data } });

test('a channel is created once, joined, and reacted to by members only', async () => {
  await signInAs(sandbox, 'ava');
  const own = await api.newChannels.begin()({ name: 'Trail notes' });
  // A second `begin()` is a new creation, so the server's refusal comes through. Catching it turns
  // it into a value whose code and channel id can both be checked.
  const repeated = await api.newChannels
    .begin()({ name: 'Again' })
    .catch((error: unknown) => error);
  expect(api.channelErrorCode(repeated)).toBe('CHANNEL_ALREADY_EXISTS');
  expect(String(api.channelErrorData(repeated).channelId)).toBe(own.id);

  const maya = await api.getChannel('1');
  const [update] = await api.getChannelMessages('1');
  const refused = await api.reactChannelMessage(update?.id ?? '', '❤️').catch((error: unknown) => error);
  expect(api.channelErrorMessage(refused, '')).toBe('Join the channel first.');
  await sandbox.lose('POST channels/:id/join');
  await api.joinChannel('1');
  await api.reactChannelMessage(update?.id ?? '', '❤️');
  // One more than before, although the answer to the join was lost.
  expect((await api.getChannel('1'))?.memberCount).toBe((maya?.memberCount ?? 0) + 1);
  expect((await api.getChannelMessages('1'))[0]?.myReactions).toEqual(['❤️']);

  await sandbox.fail('GET channels/requirements');
  expect(await api.getChannelRequirements()).toBeNull();
});

test('a channel whose first answer got lost becomes what the member has made of it since', async () => {
  await signInAs(sandbox, 'ava');
  const make = api.newChannels.begin();
  let first: Promise<unknown> | undefined;
  await loseForGood(sandbox, 'POST channels', 'GET channels/by-user/:userId', async () => {
    const typed = { name: 'Trial notes', emoji: '🥾', description: 'Where we walk' };
    first = make(typed).catch((error: unknown) => error);
  });
  await first;
  // The same `make` as above, so the first channel is edited. The description left out now is
  // emptied.
  const channel = await make({ name: 'Trail notes', emoji: '🥾' });
  const corrected = { name: 'Trail notes', emoji: '🥾', description: undefined };
  expect(await api.getChannel(String(channel.id))).toMatchObject(corrected);
});

test('a channel that another phone has made since an answer got lost keeps its name', async () => {
  await signInAs(sandbox, 'ava');
  const make = api.newChannels.begin();
  await sandbox.drop('POST channels');
  await expect(make({ name: 'Trail notes' })).rejects.toThrow();
  // The same member, acting outside this `make`. The retry must fail rather than rename "Soups".
  await sandbox.actAs('ava', 'POST', '/api/channels', { name: 'Soups' });
  await expect(make({ name: 'Trails' })).rejects.toThrow();
  expect((await api.getChannelByUser('1'))?.name).toBe('Soups');
});

// A known code beats the server's message, an unknown one yields to it, and an empty message
// yields to the fallback.
test.each([
  [{ code: 'CHANNEL_OWNER_ONLY', message: 'No' }, 'Only the channel owner can do that.'],
  [{ errorCode: 'CHANNEL_EMOJI_REQUIRED' }, 'Pick an emoji to react.'],
  [{ code: 'CHANNEL_ODD', message: 'Odd' }, 'Odd'],
  [{ code: 'CHANNEL_ODD', message: '' }, 'fallback'],
])('%j reads "%s"', (body, text) => {
  expect(api.channelErrorMessage(failWith(body), 'fallback')).toBe(text);
});

test('a reaction that is taken back and given again leaves the update as it was', () => {
  const update = readChannelMessage({ id: 1, reactions: [{ emoji: '🔥', count: 1 }], myReactions: ['🔥'] });
  if (!update) throw new Error('unreadable');
  // A count of 1 falls to 0, which removes the whole entry.
  const without = withOwnReaction(update, '🔥', false);
  expect(without).toMatchObject({ reactions: [], myReactions: [] });
  expect(withOwnReaction(without, '🔥', true)).toEqual(update);
});
