/*
 * Plays the security flow page through its buttons, as a member would, on a simulated phone whose
 * secure store can fail or lose its keys. The page sits in a small navigator of blank screens, so
 * each test can tell from the root route where the flow ended. Toasts, stored values and
 * `isLockWaiting` show whether the lock was really set up, passed or left standing.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { isLockWaiting } from '@/accounts/lock/enterAppOrLock';
import {
  getEnabledBiometry,
  getSecurityPin,
  setBiometryEnabled,
  setSecurityPin,
} from '@/core/storage/appLock';
import { setTutorialDisabled } from '@/core/storage/preferences';
import { appLock } from '@/navigation/appLock';
import { navigationRef } from '@/navigation/navigationRef';
import { screens } from '@/navigation/screens';
import { device } from '@/testing/device';
import { rootRouteName } from '@/testing/renderRootStack';

import { SecurityFlowPage } from './SecurityFlowPage';

// The factory loads the library's own mock by itself, because Jest lifts this call above the
// imports.
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const Stack = createNativeStackNavigator();
/**
 * Only the name of the route reached matters, so the other screens draw nothing.
 */
const Blank = () => null;

const open = () =>
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name={screens.SecurityFlow} component={SecurityFlowPage} />
        {[screens.app, screens.Tutorial, screens.RecoverySecurityPin].map((name) => (
          <Stack.Screen key={name} name={name} component={Blank} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );

/**
 * Waits after each press until the loader is gone, so that the next press does not meet an action
 * still running.
 */
async function press(...labels: string[]) {
  for (const label of labels) {
    await fireEvent.press(await screen.findByText(label));
    await waitFor(() => expect(screen.queryByLabelText('Loading…')).toBeNull());
  }
}

/**
 * '1234' becomes four presses, on the keys labelled 1, 2, 3 and 4.
 */
const type = (pin: string) => press(...pin.split(''));
const expectRoute = (name: string) => waitFor(() => expect(rootRouteName()).toBe(name));

beforeEach(async () => {
  // `appLock` outlives a test, so an unlock in one would otherwise still hold in the next.
  appLock.send({ type: 'started' });
  await setTutorialDisabled();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});

test('a new PIN opens the app only once it is really stored', async () => {
  device.phone.hasBiometrics = false;
  await open();
  // 'Next' with nothing typed must not go on. It accounts for the first toast expected below.
  await press('Enable', 'Next');
  await type('1234');
  await press('Next');
  await type('1234');

  // Only the next write fails. The page must stay where it is and keep the entry, as the second
  // 'Confirm' follows without typing again.
  device.secureStore.failNext('write', 'securityPin');
  await press('Confirm');
  expect(rootRouteName()).toBe(screens.SecurityFlow);

  await press('Confirm');
  await expectRoute(screens.app);
  expect(device.toasts).toEqual([
    'Complete the security PIN.',
    'Couldn’t save your PIN. Please try again.',
    'Pin was saved successfully.',
  ]);
  expect(await getSecurityPin()).toBe('1234');
  expect(await isLockWaiting()).toBe(false);
});

test('the PIN can be left for later', async () => {
  await open();
  // 'Cancel' declines biometrics and empties the first entry. An empty entry, unlike a missing
  // one, lets 'Next' through, and cancelling the step after it puts the PIN off.
  await press('Cancel', 'Next', 'CANCEL');
  await expectRoute(screens.app);
  expect(device.toasts).toEqual(['You can set your pin later.']);
});

test('after three misses not even the right PIN opens the app', async () => {
  device.phone.hasBiometrics = false;
  await setSecurityPin('1234');
  await open();
  // Each 'Confirm' on an empty pad counts as a miss, so the third one uses up the attempts.
  await press('Confirm', 'Confirm', 'Confirm');
  await type('1234');
  // This fourth 'Confirm' gives the toast about exceeded attempts: at that step the entry is no
  // longer compared, though it is right.
  await press('Confirm', 'FORGOT MY PIN');

  expect(device.toasts).toEqual(['Pin not match.', 'Pin not match.', 'You have exceeded the attempts.']);
  await expectRoute(screens.RecoverySecurityPin);
  // Reaching recovery is not the same as passing the lock.
  expect(await isLockWaiting()).toBe(true);
});

test('biometric unlock is turned on only after the stored PIN was typed', async () => {
  await setSecurityPin('1234');
  await open();
  // The sensor says yes here, but with a PIN already stored that only leads to the pad, so nothing
  // is turned on yet.
  await press('Enable');
  await type('1234');
  expect(await getEnabledBiometry()).toBeNull();

  await press('Confirm');
  await expectRoute(screens.app);
  expect(await getEnabledBiometry()).toBe('false');
});

test('a biometric-only lock never offers a new PIN', async () => {
  // The lock is biometric but the phone has no sensor to offer, so the check fails at the start
  // and again at the retry.
  device.phone.hasBiometrics = false;
  await setBiometryEnabled();
  await open();
  await press('Try again');
  // Retry and recovery are the two buttons. A third could be a way to choose a PIN and so get past
  // the lock.
  expect(screen.getAllByRole('button')).toHaveLength(2);
  expect(screen.getByText('FORGOT MY PIN')).toBeOnTheScreen();

  device.phone.hasBiometrics = true;
  await press('Try again');
  await expectRoute(screens.app);
});

test('an unreadable PIN keeps the app locked, and is read again at the next press', async () => {
  await setSecurityPin('1234');
  // One failure is used up when the page opens, the one set below at the first 'Confirm'. The
  // second 'Confirm' can read the PIN and compares the digits typed before.
  device.secureStore.failNext('read', 'securityPin');
  await open();
  await type('1234');
  device.secureStore.failNext('read', 'securityPin');
  await press('Confirm');
  expect(rootRouteName()).toBe(screens.SecurityFlow);

  await press('Confirm');
  await expectRoute(screens.app);
});

test('a PIN whose key did not come along to a new phone can be replaced', async () => {
  await setSecurityPin('1234');
  // The PIN can no longer be read, which is why recovery is offered at once, without any missed
  // attempt.
  device.secureStore.loseKeys();
  await open();
  await press('FORGOT MY PIN');
  await expectRoute(screens.RecoverySecurityPin);
  expect(await isLockWaiting()).toBe(true);
});
