import type { PropsWithChildren } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { store } from '@/core/store/store';
import { SheetHost } from '@/ui/overlays/SheetHost';

/** The `wrapper` for a component or a hook that reads the store or takes gestures. */
export function withStore({ children }: PropsWithChildren) {
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <GestureHandlerRootView>
          <SheetHost>{children}</SheetHost>
        </GestureHandlerRootView>
      </SafeAreaProvider>
    </Provider>
  );
}
