/*
 * Taps twice while the referral code is held back and expects one share, with the post's id and
 * the code in its message.
 */
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { sharePostLink } from './sharePostLink';

const sandbox = setUpSandbox();

it('opens one share sheet, however often the member taps before the code is known', async () => {
  await signInAs(sandbox, 'ava');
  const release = await sandbox.hold('GET user/me/referral-link');
  // Neither is awaited yet, so both wait for the code.
  const taps = [sharePostLink('101'), sharePostLink('101')];
  await release();
  await Promise.all(taps);
  expect(device.shared.map(({ message }) => message)).toEqual([expect.stringContaining('=101?ref=ava')]);
});
