/*
 * Runs the ladder screen against the sandbox to check that a reward is offered while it can be
 * claimed and not once it has been. The cases cover a reload that fails after a claim, a step that
 * opens while the screen is shown, and two overlapping claims for one reward.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { createClaimWatcher } from './createClaimWatcher';
import { OnboardingLadderScreen } from './OnboardingLadderScreen';

const sandbox = setUpSandbox();
const CLAIM = 'POST me/onboarding/:key/claim';

async function openLadder() {
  const view = await render(<OnboardingLadderScreen />, { wrapper: onScreen });
  await settle(sandbox);
  return view;
}

beforeEach(async () => {
  await signInAs(sandbox);
  await sandbox.run('ladder/claimable', { keys: ['verify_phone'] });
});

it('offers no claimed reward again when the ladder cannot be read', async () => {
  await openLadder();
  // Set after the screen has loaded, so that it is the reload following the claim that fails.
  await sandbox.fail('GET me/onboarding', { status: 503 });
  await press('CLAIM +20');
  await settle(sandbox);
  expect(screen.getByText(/^Could not load your task list/)).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /^CLAIM/ })).toBeNull();
});

it('offers a reward once it is announced', async () => {
  const { check } = createClaimWatcher(() => false);
  await sandbox.run('ladder/claimable', { keys: [] });
  // This check finds nothing claimable, so the step opened below is new to the second check.
  await check();
  await openLadder();
  await sandbox.run('ladder/claimable', { keys: ['verify_phone'] });
  await act(check);
  expect(await screen.findByRole('button', { name: 'CLAIM +20' })).toBeOnTheScreen();
});

it('calls no claim failed whose reward an earlier tap has credited', async () => {
  const { unmount } = await openLadder();
  // Keeps the first claim unanswered while the screen is left, so the reopened screen still offers
  // the reward and a second claim can be sent.
  const release = await sandbox.hold(CLAIM);
  await press('CLAIM +20');
  await waitFor(async () => expect(await sandbox.requests(CLAIM)).toHaveLength(1));
  await unmount();

  await openLadder();
  await press('CLAIM +20');
  await waitFor(async () => expect(await sandbox.requests(CLAIM)).toHaveLength(2));
  await settle(sandbox);
  await release();
  await settle(sandbox);
  // One claim ends with 409 and the other with 200. The refused one finds its step completed in
  // the ladder, so no alert opens.
  expect((await sandbox.requests(CLAIM)).map(({ status }) => status)).toEqual([409, 200]);
  expect(device.alerts.open).toEqual([]);
});
