/*
 * Makes a component that renders one tab's routes as a stack, each screen wrapped by
 * `guardScreens`.
 */
import { Stack, STACK_OPTIONS, stackScreens } from '@/app/navigators/Stack';
import { guardScreens } from '@/app/routes/guardScreens';
import { routesOfTab } from '@/app/routes/routeNames';
import type { TabWithStack } from '@/navigation/routeLayout';

/** The navigator of a tab that holds a stack. */
export function createTabStack(tab: TabWithStack) {
  // Each call yields a new component type, so calling it during render would remount the stack.
  return function TabStack() {
    return (
      <Stack.Navigator screenOptions={STACK_OPTIONS} screenLayout={guardScreens}>
        {stackScreens(routesOfTab(tab))}
      </Stack.Navigator>
    );
  };
}
