/*
 * Renders the whole app in a sandbox and drives the lock by sending events to `appLock`. One test
 * ends the session while the PIN pad covers the app, the other compares the native screen stack
 * before and after the lock comes up.
 */
import { act, screen } from '@testing-library/react-native';

import { showAccountSuspended } from '@/core/session/accountClosure';
import { storedSession } from '@/core/session/storedSession';
import { setSecurityPin } from '@/core/storage/appLock';
import { appLock } from '@/navigation/appLock';
import { navigationRef } from '@/navigation/navigationRef';
import { androidDepth } from '@/testing/androidDepth';
import { renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';

const sandbox = setUpSandbox();
const pad = /^enter your pin$/i;

test('a session that ends beneath the lock uncovers nothing of the app', async () => {
  await renderApp(sandbox);
  await setSecurityPin('1234');
  await act(async () => {
    // Leaving at 0 and returning at the present time makes the absence as long as can be. The
    // refused answer then brings up the PIN pad.
    appLock.send({ type: 'left', at: 0 });
    appLock.send({ type: 'returned', at: Date.now() });
    appLock.send({ type: 'answered', mayPass: false });
  });
  await screen.findByText(pad);

  // The removal of the stored session is held open, so the test can look at the moment in between:
  // the root is still 'App', and the pad must still hide it.
  const removal = Promise.withResolvers<undefined>();
  jest.spyOn(storedSession, 'remove').mockReturnValueOnce(removal.promise);
  await act(async () => void showAccountSuspended());
  expect(navigationRef.getRootState()?.routes[0]?.name).toBe('App');
  expect(screen.getByText(pad)).toBeVisible();

  // Only now may the root change to 'Auth', and the pad goes with it.
  await act(async () => removal.resolve(undefined));
  expect(navigationRef.getRootState()?.routes[0]?.name).toBe('Auth');
  expect(screen.queryByText(pad)).toBeNull();
});

test('the lock moves nothing beneath it, as Android would open every sheet anew, above the lock', async () => {
  await renderApp(sandbox);
  await setSecurityPin('1234');
  const depth = () => androidDepth(screen.container.queryAll(({ type }) => type === 'RNSScreenStack')[0]);
  // Measured with the PIN set but the lock not yet up, so a difference afterwards can come only
  // from the lock.
  const before = depth();
  await act(async () => {
    appLock.send({ type: 'left', at: 0 });
    appLock.send({ type: 'returned', at: Date.now() });
  });
  expect(depth()).toBe(before);
});
