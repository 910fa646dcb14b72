/*
 * Walks a member from a sheet to another screen and back, with a real stack navigator around the
 * hook. The hook lives on `Shop`, above an address screen, and the test calls `onHidden` itself,
 * since no sheet is drawn to do so.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { appLock } from '@/navigation/appLock';
import { goBack, push } from '@/navigation/navigate';
import { navigationRef } from '@/navigation/navigationRef';
import { screens } from '@/navigation/screens';

import { useSheetTrip } from './useSheetTrip';

const Stack = createNativeStackNavigator();

/**
 * Its params tell it from a new copy: a screen opened by `leaveFor` without params has `undefined`
 * there.
 */
const beneath = { name: screens.address, params: { data: { cartdata: [] } } };

const overACheckout = ({ children }: PropsWithChildren) => (
  <NavigationContainer ref={navigationRef} initialState={{ routes: [beneath, { name: 'Shop' }] }}>
    <Stack.Navigator>
      <Stack.Screen name={screens.address}>{() => null}</Stack.Screen>
      <Stack.Screen name="Shop">{() => children}</Stack.Screen>
    </Stack.Navigator>
  </NavigationContainer>
);

beforeEach(() => appLock.send({ type: 'unlocked' }));

it('leads back to the sheet, also from a screen that already lay open beneath it', async () => {
  const { result } = await renderHook(useSheetTrip, { wrapper: overACheckout });
  await act(async () => result.current.leaveFor(screens.address));
  // `leaveFor` has so far just set `isAway` and stored the push. This call runs it.
  await act(async () => result.current.onHidden());
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: screens.address, params: undefined });
  expect(result.current.isAway).toBe(true);
  await act(async () => goBack());
  expect(navigationRef.getCurrentRoute()?.name).toBe('Shop');
  expect(result.current.isAway).toBe(false);
});

it('leads nowhere when the next sheet closes, after a choice that came too late for the last one', async () => {
  const { result } = await renderHook(useSheetTrip, { wrapper: overACheckout });
  await act(async () => push(screens.address));
  // Chosen while `Shop` is already covered. Coming back into focus forgets the stored push, so the
  // later `onHidden` finds nothing to run and `Shop` stays on top.
  await act(async () => result.current.leaveFor(screens.address));
  await act(async () => goBack());
  await act(async () => result.current.onHidden());
  expect(navigationRef.getCurrentRoute()?.name).toBe('Shop');
});
