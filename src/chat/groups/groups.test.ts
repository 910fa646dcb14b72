/*
 * Checks the changes to a group's members, texts and settings against the sandbox server, and the
 * pure rules for mutes and for who may act on whom. The group tests compare two views: `fetchRoom`
 * gives what the server holds, `roomChanges.latest` what the app has noted on top of a room read
 * earlier. The two may rightly differ, as when somebody joins unnoticed by the app.
 */
import { waitFor } from '@testing-library/react-native';

import { groupPerms } from '@/chat/core/groupPerms';
import { changeEphemeral } from '@/chat/info/EphemeralSheet';
import { fetchRoom, roomChanges } from '@/chat/info/roomChanges';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { fetchSeats, mayActOn, restrictionNote } from './admin/groupSeats';
import { addMembers, removeMember, updateGroup } from './groupChanges';
import { groupStrings } from './groupStrings';

const sandbox = setUpSandbox();
const GROUP = '515';
const OMAR = '11';
const CHLOE = '12';

const membersOf = async (roomId: string) => (await fetchRoom(roomId)).userList.map(({ id }) => id);

test('whoever joins while another one is added stays, and two removals at once both hold', async () => {
  await signInAs(sandbox, 'ava');
  const room = await fetchRoom(GROUP);
  const release = await sandbox.hold('POST conversation/:id/members');
  const adding = addMembers(room, [{ id: OMAR }]);
  // Chloe may join only once the addition is on its way, or the two would not overlap.
  await waitFor(async () => expect(await sandbox.requests('POST conversation/:id/members')).toHaveLength(1));
  await sandbox.actAs('chloe', 'POST', '/api/conversation/invite/photo-walk/join', {});
  await release();
  await adding;
  // Chloe comes before Omar because his request was held until she was in. Had the app sent a
  // whole new list, she would be missing.
  expect(await membersOf(GROUP)).toEqual([...room.userList.map(({ id }) => id), CHLOE, OMAR]);

  const [first, second] = room.userList.slice(-2).map(({ id }) => id);
  // Both removals start from the same `room`. Each must filter the latest noted list, or the
  // second would bring back whom the first took out.
  await Promise.all([first, second].map((gone = '') => removeMember(room, gone)));
  const left = room.userList.slice(0, -2);
  expect(await membersOf(GROUP)).toEqual([...left.map(({ id }) => id), CHLOE, OMAR]);
  // Chloe is absent here: the noted list grows from `room`, read before she joined, and from the
  // app's own changes.
  expect(roomChanges.latest(room).userList).toEqual([...left, { id: OMAR }]);

  // Another admin was faster.
  await sandbox.fail('DELETE conversation/:id/members/:userId', { status: 404 });
  await removeMember(room, OMAR);
  expect(roomChanges.latest(room).userList).toEqual(left);
});

// The answers hold an id and no name, so `updateGroup` has to note what was sent instead of what
// came back.
test('a group keeps its name and description when the answer to a new picture or text says only that it is done', async () => {
  await signInAs(sandbox, 'ava');
  const room = await fetchRoom(GROUP);
  const answer = () => sandbox.answer('PUT conversation/:id', { data: { id: 515 } });
  await answer();
  await updateGroup(GROUP, { avatar: 'files/new.jpg' });
  await answer();
  await updateGroup(GROUP, { name: 'Night walkers' });
  expect(roomChanges.latest(room)).toEqual({ ...room, avatar: 'files/new.jpg', name: 'Night walkers' });
  await sandbox.shorten('PUT conversation/:id');
  await updateGroup(GROUP, { name: 'Day walkers' });
  expect(roomChanges.latest(room).name).toBe('Day walkers');
});

test('a refused duration gives way to the one that the server holds', async () => {
  await signInAs(sandbox, 'liam');
  const room = await fetchRoom('510');
  // Neither is awaited yet, so the next line sees the later choice before any answer.
  const refused = [changeEphemeral('510', 86_400), changeEphemeral('510', 604_800)];
  expect(roomChanges.latest(room).ephemeralSeconds).toBe(604_800);
  await Promise.all(refused);
  // Going back one step each would end at 86,400, a value the server never accepted.
  expect(roomChanges.latest(room).ephemeralSeconds).toBe(0);
  expect(device.toasts.at(-1)).toBe('Only group admins can change this');
});

test('a mute ends by itself on the next reading, wherever it was lifted', async () => {
  await signInAs(sandbox, 'ava');
  const seat = (await fetchSeats(GROUP, 1, 'diego')).items[0];
  const texts = groupStrings.in('en');
  expect(seat && restrictionNote(seat.restriction, texts)).toMatch(/^Muted until \w/);
  const muted = await groupPerms.restrict(GROUP, seat?.user.id ?? '', { mute: 'forever' });
  expect(restrictionNote({ ...muted, textOnly: true }, texts)).toBe('Muted forever · Text only');
  // `mutedForever` without `mutedUntil` is no mute: the note hangs on the end alone, and with
  // `textOnly` false nothing is left to join.
  expect(restrictionNote({ mutedForever: true, textOnly: false }, texts)).toBe('');
});

// Two admins are listed so that one can be tried on the other. The owner is not among `adminIds`,
// so their rights come from `ownerId` alone.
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
