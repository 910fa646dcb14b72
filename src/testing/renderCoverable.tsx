/*
 * Mounts a component at the bottom of a real native stack, inside the store's providers, and
 * returns two functions that cover it and uncover it. Both steer through the shared
 * `navigationRef`, so they act on this container only while it is mounted.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { navigationRef } from '@/navigation/navigationRef';

import { withStore } from './withStore';

const Stack = createNativeStackNavigator();
const Blank = () => null;

/** Renders a screen above which another can be opened, as a push or a link does. */
export async function renderCoverable(component: ComponentType) {
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Tested" component={component} />
        <Stack.Screen name="Cover" component={Blank} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: withStore },
  );
  return {
    // A push keeps the tested screen mounted below, so it loses focus without losing its state.
    cover: () => act(async () => navigationRef.dispatch(StackActions.push('Cover'))),
    uncover: () => act(async () => navigationRef.goBack()),
  };
}
