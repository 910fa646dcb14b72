import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { PropsWithChildren } from 'react';

import { ScreenLoads } from '@/core/ScreenLoads';

import { withStore } from './withStore';

const Stack = createNativeStackNavigator();

/** A wrapper for what asks for its route's parameters. */
export const onScreenWith =
  (params?: object) =>
  ({ children }: PropsWithChildren) =>
    withStore({
      children: (
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Tested" initialParams={params}>
              {() => <ScreenLoads>{children}</ScreenLoads>}
            </Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      ),
    });

/** A wrapper for what asks whether its screen has the focus. */
export const onScreen = onScreenWith();
