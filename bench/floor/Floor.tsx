// The least that an app with our navigation, store, gesture and list libraries must do to show one screen.
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { configureStore } from '@reduxjs/toolkit';
import { FlashList } from '@shopify/flash-list';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { Provider } from 'react-redux';
import createSagaMiddleware from 'redux-saga';

const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();
const queryClient = new QueryClient();
const store = configureStore({
  reducer: () => null,
  middleware: (defaults) => defaults().concat(createSagaMiddleware()),
});

function EmptyScreen() {
  return (
    <Animated.View style={{ flex: 1 }}>
      <FlashList data={[]} renderItem={null} ListEmptyComponent={<Text>Ready</Text>} />
    </Animated.View>
  );
}

function Home() {
  return (
    <Tabs.Navigator>
      <Tabs.Screen name="Empty" component={EmptyScreen} />
    </Tabs.Navigator>
  );
}

function Floor() {
  return (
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
  );
}

registerRootComponent(Floor);
