/*
 * Checks the safety calls against a sandbox server: the body of each kind of report, and what a
 * block or unblock does when the connection fails. `drop` stands for a request that never arrived,
 * `lose` for one that was carried out but whose answer went missing.
 */
import { blockedMembers, onMemberBlocked } from '@/core/user/blockedMembers';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { blockUser, reportTarget, unblockUser } from './safetyApi';

const sandbox = setUpSandbox();
const user = { kind: 'user', id: 7 } as const;
const group = { kind: 'group', id: 12, name: 'Hikers', avatar: '' } as const;
/**
 * The group's empty avatar and absent description are expected as null, and its numeric id as a
 * string.
 */
const groupBody = { roomId: '12', roomName: 'Hikers', photoUrl: null, description: null };

// Blank details leave the bare code as the reason. Typed ones are trimmed, and for a group the
// code goes in front.
test.each([
  [user, ' ', 'report/user/:id', { category: 'SPAM', reason: 'SPAM' }],
  [user, ' Ads ', 'report/user/:id', { category: 'SPAM', reason: 'Ads' }],
  [group, ' ', 'report/group-chats', { ...groupBody, reason: 'SPAM' }],
  [group, ' Ads ', 'report/group-chats', { ...groupBody, reason: 'SPAM: Ads' }],
])('a report of %j with the details "%s"', async (target, details, path, body) => {
  await signInAs(sandbox, 'ava');
  await reportTarget(target, 'SPAM', details);
  expect(await sandbox.requests(`POST ${path}`)).toMatchObject([{ body }]);
});

test('a block whose answer was lost is not called failed, and every list hears of it', async () => {
  await signInAs(sandbox, 'ava');
  const onBlocked = jest.fn();
  const unsubscribe = onMemberBlocked(onBlocked);
  await sandbox.drop('POST user/block/:id');
  await expect(blockUser('9')).rejects.toThrow();
  expect(onBlocked).not.toHaveBeenCalled();
  await sandbox.lose('POST user/block/:id');
  await expect(blockUser('9')).resolves.toBeUndefined();
  expect(onBlocked.mock.calls).toEqual([['9']]);
  unsubscribe();
});

test('a member is shown again when the answer to their unblocking was lost, and not when it never arrived', async () => {
  await signInAs(sandbox, 'ava');
  await blockUser('9');
  await sandbox.drop('DELETE user/block/:id');
  await expect(unblockUser('9')).rejects.toThrow();
  // After the dropped request the block still stands, so the member must stay hidden.
  expect(blockedMembers.latest({ id: '9' })).toMatchObject({ isGone: true });
  await sandbox.lose('DELETE user/block/:id');
  await unblockUser('9');
  expect(blockedMembers.latest({ id: '9' })).toMatchObject({ isGone: false });
});
