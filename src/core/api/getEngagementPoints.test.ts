/*
 * Pins down which failures count as "no points": a 404 reads as 0, while a 429 must reach the
 * caller, or a busy service would show a member an empty balance.
 */
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { getEngagementPoints } from './getEngagementPoints';

const sandbox = setUpSandbox();

it('takes only a service that knows of no points for none, and not one that was asked too much', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.fail('GET user/me/engagement-points', { status: 404 });
  expect(await getEngagementPoints()).toBe(0);
  await sandbox.fail('GET user/me/engagement-points', { status: 429 });
  await expect(getEngagementPoints()).rejects.toThrow();
});
