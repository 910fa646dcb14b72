/*
 * Checks that a follow still gets its right outcome when the call's answer is lost and a look at
 * the profile fails too: followed, or merely requested.
 */
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { followUser } from './followUser';

const sandbox = setUpSandbox();

test.each([
  ['a follow', '15', { followed: true, requested: false }],
  ['a request to a private member', '6', { followed: false, requested: true }],
])('%s whose answer a tunnel kept is made', async (_, id, outcome) => {
  await signInAs(sandbox, 'ava');
  await sandbox.lose('POST user/follow/:id');
  await sandbox.drop('GET user/:id');
  expect(await followUser(id)).toMatchObject(outcome);
});
