/*
 * Provides the native stack that the navigators share, with its common options and the function
 * that turns route names into screens. A route's options come from two places, the table here and
 * its topic.
 */
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';

import { featureRoutes } from '@/app/routes/featureRoutes';
import { screenOf } from '@/app/routes/screenOf';
import type { RouteName } from '@/navigation/RouteParams';
import { screens } from '@/navigation/screens';
import { P } from '@/ui/theme/P';

export const Stack = createNativeStackNavigator();

export const STACK_OPTIONS: NativeStackNavigationOptions = {
  headerShown: false,
  contentStyle: { backgroundColor: P.bg },
};
export const NO_GESTURE: NativeStackNavigationOptions = { gestureEnabled: false };

/**
 * Most of these screens have to be finished or left by their own buttons, so the swipe back is
 * off.
 */
const SHELL_OPTIONS: Partial<Record<RouteName, NativeStackNavigationOptions>> = {
  [screens.sessionExpired]: NO_GESTURE,
  [screens.accountSuspended]: NO_GESTURE,
  [screens.completeProfile]: NO_GESTURE,
  [screens.EnableSetting]: NO_GESTURE,
  [screens.EnablePin]: NO_GESTURE,
  [screens.SecurityFlow]: NO_GESTURE,
  [screens.Tutorial]: NO_GESTURE,
  [screens.movaroPlayer]: { ...NO_GESTURE, presentation: 'fullScreenModal', animation: 'fade' },
};

/** Declares routes with the screens and options that their topics give them. */
export function stackScreens(names: readonly RouteName[]) {
  // Spread order matters: where both set the same option, the topic's value wins. The component is
  // looked up through getComponent, when the screen is first rendered.
  return names.map((name) => (
    <Stack.Screen
      key={name}
      name={name}
      getComponent={() => screenOf(name)}
      options={{ ...SHELL_OPTIONS[name], ...featureRoutes[name]?.options }}
    />
  ));
}
