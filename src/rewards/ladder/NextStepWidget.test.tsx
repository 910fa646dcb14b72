/*
 * Checks that the widget reads the ladder anew after another screen has covered it, since a claim
 * made meanwhile changes which step comes first.
 */
import { screen } from '@testing-library/react-native';

import { claimV3OnboardingStep } from '@/rewards/client/claimV3OnboardingStep';
import { renderCoverable } from '@/testing/renderCoverable';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { NextStepWidget } from './NextStepWidget';

const sandbox = setUpSandbox();

it('names the next task once the member is back from claiming this one', async () => {
  await signInAs(sandbox);
  await sandbox.run('ladder/claimable', { keys: ['verify_phone'] });
  const { cover, uncover } = await renderCoverable(NextStepWidget);
  expect(await screen.findByText('Verify your phone number')).toBeOnTheScreen();
  await cover();
  // Claimed through the client and not through the widget, so only a fresh read can bring up the
  // next step.
  await claimV3OnboardingStep('verify_phone');
  await uncover();
  expect(await screen.findByText('Confirm your identity')).toBeOnTheScreen();
});
