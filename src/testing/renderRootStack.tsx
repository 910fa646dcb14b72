import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';

import { navigationRef } from '@/navigation/navigationRef';
import { screens } from '@/navigation/screens';

const Stack = createNativeStackNavigator();
const Blank = () => null;

/** The root routes as blank screens, for code that only has to end up at the right one. */
export function renderRootStack() {
  return render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        {[screens.initial, screens.app, screens.auth, screens.SecurityFlow].map((name) => (
          <Stack.Screen key={name} name={name} component={Blank} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

export const rootRouteName = () => navigationRef.getRootState()?.routes.at(-1)?.name;
