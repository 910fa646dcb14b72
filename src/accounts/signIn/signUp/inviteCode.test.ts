/*
 * Checks which code is sent for a given text in the invite field, and when a lookup yields a name,
 * null or a rejection.
 */
import { storePendingRefCode } from '@/core/referral/pendingRefCode';
import { setUpSandbox } from '@/testing/sandbox';

import { lookUpInviter, syncInviteCode } from './inviteCode';

const LOOKUP = 'public/lookup-by-code';
const sandbox = setUpSandbox();

// A code replaces the pending one, blank text clears it, and text without a code leaves "liam" in
// place.
test.each([
  ['@maya', 'maya'],
  ['  ', null],
  ['not a code', 'liam'],
  ['4711', 'liam'],
])('with "liam" pending, the field "%s" sends %s', async (typed, sent) => {
  await storePendingRefCode('liam');
  expect(await syncInviteCode(typed)).toBe(sent);
});

test.each([
  [{ found: true, displayName: 'Ann Lee', username: 'ann' }, 'Ann Lee (@ann)'],
  [{ found: true, displayName: 'ann', username: 'ann' }, 'ann'],
  [{ found: false }, null],
])('%j names the inviter %s', async (data, label) => {
  await sandbox.answer(LOOKUP, { data });
  expect(await lookUpInviter('ann')).toBe(label);
});

// Null would tell the member that the code is wrong, so both cases must reject.
test('an unreadable answer, or none after too many questions, is not taken for an unknown code', async () => {
  await sandbox.garble(LOOKUP);
  await expect(lookUpInviter('ann')).rejects.toThrow('JSON');
  await sandbox.fail(LOOKUP, { status: 429 });
  await expect(lookUpInviter('ann')).rejects.toThrow('429');
});
