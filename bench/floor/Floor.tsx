/*
 * Puts one screen in a bottom tab within a native stack, under the gesture root, query client and
 * Redux store, and registers that tree as the root component. The navigators, client and store are
 * created once, as the module loads.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { configureStore } from '@reduxjs/toolkit';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import createSagaMiddleware from 'redux-saga';

const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();
const queryClient = new QueryClient();
/**
 * The state stays null whatever is dispatched, and no saga can be started, as the middleware
 * instance is not kept.
 */
const store = configureStore({
  reducer: () => null,
  middleware: (defaults) => defaults().concat(createSagaMiddleware()),
});

/** The least that an app with our navigation, store, gesture and list libraries must do to show one screen. */
export function registerFloor(Screen: ComponentType) {
  // Defined outside the root component, so that its identity survives a new render; a new one each
  // time would remount the tabs.
  const Home = () => (
    <Tabs.Navigator>
      <Tabs.Screen name="Only" component={Screen} />
    </Tabs.Navigator>
  );

  registerRootComponent(() => (
    <GestureHandlerRootView>
      <QueryClientProvider client={queryClient}>
        <Provider store={store}>
          <NavigationContainer>
            <Stack.Navigator>
              <Stack.Screen name="Home" component={Home} />
            </Stack.Navigator>
          </NavigationContainer>
        </Provider>
      </QueryClientProvider>
    </GestureHandlerRootView>
  ));
}
