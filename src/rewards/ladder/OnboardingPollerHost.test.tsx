/*
 * Checks that the poller still gets to work when the session could not be read while the host was
 * mounted, and that it then announces a step that opens later.
 */
import { act, render, waitFor } from '@testing-library/react-native';

import { isSessionUnreadable, resetAuthTokenCache } from '@/core/session/sessionTokens';
import { secureStore } from '@/platform/secureStore';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { OnboardingPollerHost } from './OnboardingPollerHost';

const sandbox = setUpSandbox();

it('announces steps also when the session could not be read at the start', async () => {
  await signInAs(sandbox, 'ava');
  resetAuthTokenCache();
  const reading = jest.spyOn(secureStore, 'read').mockRejectedValue(new Error('Busy'));
  await render(<OnboardingPollerHost />, { wrapper: withStore });
  await act(async () => device.app.setState('background'));
  await waitFor(() => expect(isSessionUnreadable()).toBe(true));
  reading.mockRestore();

  // The count is the running total of ladder reads, not the number added by this one return.
  async function comeBack(times: number) {
    await act(async () => device.app.setState('active'));
    await waitFor(async () => expect(await sandbox.requests('GET me/onboarding')).toHaveLength(times));
  }
  // The first return reads the ladder before the step is made claimable, so the second one finds
  // it newly open and shows the toast.
  await comeBack(1);
  await sandbox.run('ladder/claimable', { keys: ['verify_phone'] });
  await comeBack(2);
  await waitFor(() => expect(device.toasts).toEqual([expect.stringContaining('Verify your phone number')]));
});
