import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';

import { featureRoutes } from '@/app/routes/featureRoutes';
import { screenOf } from '@/app/routes/screenOf';
import type { RouteName } from '@/navigation/RouteParams';
import { P } from '@/ui/theme/P';

export const Stack = createNativeStackNavigator();

export const STACK_OPTIONS: NativeStackNavigationOptions = {
  headerShown: false,
  contentStyle: { backgroundColor: P.bg },
};
export const NO_GESTURE: NativeStackNavigationOptions = { gestureEnabled: false };

/** Declares routes with the screens and options that their topics give them. */
export function stackScreens(names: readonly RouteName[], options?: NativeStackNavigationOptions) {
  return names.map((name) => (
    <Stack.Screen
      key={name}
      name={name}
      getComponent={() => screenOf(name)}
      options={{ ...options, ...featureRoutes[name]?.options }}
    />
  ));
}
