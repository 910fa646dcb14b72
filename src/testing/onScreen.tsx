import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { PropsWithChildren } from 'react';

import { useRetries } from '@/core/useRetries';
import { FailedLoads } from '@/lib/failedLoads';

import { withStore } from './withStore';

const Stack = createNativeStackNavigator();

const Screen = ({ children }: PropsWithChildren) => (
  <FailedLoads value={useRetries()}>{children}</FailedLoads>
);

/** A wrapper for what asks for its route's parameters. */
export const onScreenWith =
  (params?: object) =>
  ({ children }: PropsWithChildren) =>
    withStore({
      children: (
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Tested" initialParams={params}>
              {() => <Screen>{children}</Screen>}
            </Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      ),
    });

/** A wrapper for what asks whether its screen has the focus. */
export const onScreen = onScreenWith();
