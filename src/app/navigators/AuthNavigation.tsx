/*
 * Shows the sign-in routes in a stack of their own, without guardScreens.
 */
import { AUTH_ROUTES } from '@/navigation/routeLayout';

import { Stack, STACK_OPTIONS, stackScreens } from './Stack';

export function AuthNavigation() {
  return <Stack.Navigator screenOptions={STACK_OPTIONS}>{stackScreens(AUTH_ROUTES)}</Stack.Navigator>;
}
