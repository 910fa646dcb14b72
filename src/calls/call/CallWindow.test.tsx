/*
 * Checks that what CallWindow holds is still mounted after another screen has been pushed over the
 * call, when the call had first opened above a sheet. A child that reports its mounting and
 * unmounting stands for the running call.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';

import { navigationRef } from '@/navigation/navigationRef';
import { Modal } from '@/ui/primitives';

import { CallWindow } from './CallWindow';

const Stack = createNativeStackNavigator();
const Blank = () => null;
const onAir = jest.fn<void, [boolean]>();

function OnAir() {
  useEffect(() => {
    onAir(true);
    return () => onAir(false);
  }, []);
  return null;
}

const Call = () => (
  <CallWindow onBack={jest.fn()}>
    <OnAir />
  </CallWindow>
);

it('keeps a call that came over a sheet going beneath another screen', async () => {
  // The sheet has to be there before the call is, because CallWindow settles at its first render
  // whether it needs a window.
  const tree = (hasCall: boolean) => (
    <>
      <Modal visible />
      {hasCall && (
        <NavigationContainer ref={navigationRef}>
          <Stack.Navigator>
            <Stack.Screen name="Call" component={Call} />
            <Stack.Screen name="Above" component={Blank} />
          </Stack.Navigator>
        </NavigationContainer>
      )}
    </>
  );
  const { rerender } = await render(tree(false));
  await rerender(tree(true));
  expect(onAir).toHaveBeenLastCalledWith(true);
  await act(async () => navigationRef.dispatch(StackActions.push('Above')));
  // Only the last report counts: leaving the Modal mounts the child anew, which gives false and
  // then true.
  expect(onAir).toHaveBeenLastCalledWith(true);
});
