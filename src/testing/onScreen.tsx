import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { PropsWithChildren } from 'react';

import { ScreenLoads } from '@/core/ScreenLoads';
import { failedSendings } from '@/lib/lateAnswers';
import { RecordNews } from '@/lib/recordNews';

import { withStore } from './withStore';

const Stack = createNativeStackNavigator();

/** As in the app, what is shown is asked for again when sending fails. */
const onFailedSending = (lookAgain: () => void) => failedSendings.subscribe(() => lookAgain());

/** A wrapper for what asks for its route's parameters. */
export const onScreenWith =
  (params?: object) =>
  ({ children }: PropsWithChildren) =>
    withStore({
      children: (
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Tested" initialParams={params}>
              {() => (
                <RecordNews value={onFailedSending}>
                  <ScreenLoads>{children}</ScreenLoads>
                </RecordNews>
              )}
            </Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      ),
    });

/** A wrapper for what asks whether its screen has the focus. */
export const onScreen = onScreenWith();
