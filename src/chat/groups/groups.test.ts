import { waitFor } from '@testing-library/react-native';

import { groupPerms } from '@/chat/core/groupPerms';
import { changeEphemeral } from '@/chat/info/EphemeralSheet';
import { fetchRoom, roomChanges } from '@/chat/info/roomChanges';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { fetchSeats, mayActOn, restrictionNote } from './admin/groupSeats';
import { changeMembers } from './groupChanges';
import { groupStrings } from './groupStrings';

const sandbox = setUpSandbox();
const GROUP = '515';
const GUEST = '7';

const membersOf = async (roomId: string) => (await fetchRoom(roomId)).userList.map(({ id }) => id);

test('adding somebody keeps whoever joined meanwhile, and nothing is changed after a failed or a garbled read', async () => {
  await signInAs(sandbox, 'ava');
  const before = await membersOf(GROUP);
  await sandbox.actAs('chloe', 'POST', '/api/conversation/invite/photo-walk/join', {});
  await changeMembers(GROUP, (members) => members.filter(({ id }) => id !== before.at(-1)));

  const after = await membersOf(GROUP);
  expect(after).toHaveLength(before.length);
  expect(after).not.toContain(before.at(-1));

  await sandbox.fail('GET conversation/:id');
  await expect(changeMembers(GROUP, (members) => [...members, { id: GUEST }])).rejects.toThrow();
  await sandbox.answer('GET conversation/:id', { data: { id: GROUP } });
  await expect(changeMembers(GROUP, (members) => [...members, { id: GUEST }])).rejects.toThrow();
  expect(await sandbox.requests('PUT conversation/:id')).toHaveLength(1);
});

test('two removals at once both hold, and an answer of bare ids takes no names', async () => {
  await signInAs(sandbox, 'ava');
  const room = await fetchRoom(GROUP);
  const [first, second] = room.userList.slice(-2).map(({ id }) => id);
  const release = await sandbox.hold('PUT conversation/:id', { times: 1 });
  const removals = [first, second].map((gone) =>
    changeMembers(GROUP, (members) => members.filter(({ id }) => id !== gone)),
  );
  await waitFor(async () => expect(await sandbox.requests('PUT conversation/:id')).toHaveLength(1));
  await release();
  await Promise.all(removals);
  expect(await membersOf(GROUP)).toEqual(room.userList.slice(0, -2).map(({ id }) => id));

  await sandbox.answer('PUT conversation/:id', { data: { id: GROUP, userList: [1, 3] } });
  await changeMembers(GROUP, (members) => members.slice(0, 2));
  expect(roomChanges.latest(room).userList).toEqual(room.userList.slice(0, 2));
});

test('a refused duration gives way to the one that the server holds', async () => {
  await signInAs(sandbox, 'liam');
  const room = await fetchRoom('510');
  const refused = [changeEphemeral('510', 86_400), changeEphemeral('510', 604_800)];
  expect(roomChanges.latest(room).ephemeralSeconds).toBe(604_800);
  await Promise.all(refused);
  expect(roomChanges.latest(room).ephemeralSeconds).toBe(0);
  expect(device.toasts.at(-1)).toBe('Only group admins can change this');
});

test('a mute ends by itself on the next reading, wherever it was lifted', async () => {
  await signInAs(sandbox, 'ava');
  const seat = (await fetchSeats(GROUP, 1, 'diego')).items[0];
  const texts = groupStrings.in('en');
  expect(seat && restrictionNote(seat.restriction, texts, 'en')).toMatch(/^Muted until \d/);
  const muted = await groupPerms.restrict(GROUP, seat?.user.id ?? '', { mute: 'forever' });
  expect(restrictionNote({ ...muted, textOnly: true }, texts, 'en')).toBe('Muted forever · Text only');
  expect(restrictionNote({ mutedForever: true, textOnly: false }, texts, 'en')).toBe('');
});

test.each([
  ['the owner on an admin', 'owner', 'admin', true],
  ['the owner on themselves', 'owner', 'owner', false],
  ['an admin on a member', 'admin', 'member', true],
  ['an admin on another admin', 'admin', 'admin2', false],
  ['an admin on the owner', 'admin', 'owner', false],
  ['a member on a member', 'member', 'member2', false],
])('%s: %s acts on %s', (_case, me, other, expected) => {
  expect(mayActOn({ ownerId: 'owner', adminIds: ['admin', 'admin2'] }, me, other)).toBe(expected);
});
