/*
 * Checks that `unlockApp` goes back to the app screen already open when the lock page was pushed
 * on top of it.
 */
import { StackActions } from '@react-navigation/native';
import { act } from '@testing-library/react-native';

import { markLockPassed } from '@/accounts/lock/enterAppOrLock';
import { navigationRef } from '@/navigation/navigationRef';
import { enterApp } from '@/navigation/resets';
import { screens } from '@/navigation/screens';
import { renderRootStack } from '@/testing/renderRootStack';

import { unlockApp } from './lockPageExits';

it('leads a member who set a PIN from within the app back to where they were', async () => {
  await renderRootStack();
  markLockPassed();
  await act(enterApp);
  // Kept to tell that very screen from a new one of the same name, which would have another key.
  const opened = navigationRef.getCurrentRoute()?.key;
  await act(() => navigationRef.dispatch(StackActions.push(screens.SecurityFlow)));
  await act(unlockApp);
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: screens.app, key: opened });
});
