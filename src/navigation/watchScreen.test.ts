/*
 * Checks on a rendered root stack that a watcher follows one route by its key.
 */
import { StackActions } from '@react-navigation/native';
import { act } from '@testing-library/react-native';

import { renderRootStack } from '@/testing/renderRootStack';

import { navigationRef } from './navigationRef';
import { screens } from './screens';
import { watchScreen } from './watchScreen';

it('tells after a wait whether the same screen is on top', async () => {
  await renderRootStack();
  const isStillHere = watchScreen();
  expect(isStillHere()).toBe(true);
  // The pushed route has its own key, so the comparison fails until going back uncovers the first
  // route again.
  await act(async () => navigationRef.dispatch(StackActions.push(screens.auth)));
  expect(isStillHere()).toBe(false);
  await act(async () => navigationRef.goBack());
  expect(isStillHere()).toBe(true);
});
