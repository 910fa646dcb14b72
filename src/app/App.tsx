/*
 * Builds the root of the view tree and fixes the order of its wrappers: gestures, layout
 * direction, the error boundary and the safe area, then the query client and the Redux store
 * around all that reads them. PersistGate draws nothing inside it until the stored state is back
 * in Redux. LockCover is a sibling of UnderLock, not a child, so hiding the covered screens from
 * screen readers leaves the cover itself readable.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';

import { LockCover } from '@/accounts/lock/cover/LockCover';
import { SeasonalCorner } from '@/components/seasonal/SeasonalCorner';
import { queryClient } from '@/core/store/queryClient';
import { persistor, store } from '@/core/store/store';
import { useIsLockCover } from '@/navigation/appLock';
import { directionProps } from '@/platform/direction';
import { KeyboardProvider } from '@/platform/keyboard';
import { SafeArea } from '@/platform/SafeArea';
import { touchProps } from '@/ui/basics/isStrayTap';
import { ScreenErrorBoundary } from '@/ui/errors/ScreenErrorBoundary';
import { SheetHost } from '@/ui/overlays/SheetHost';
import { StatusBar, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { useTheme } from '@/ui/theme/useTheme';

import { MainNavigation } from './navigators/MainNavigation';
import { RootHosts } from './RootHosts';
import { useStartUp } from './startUp/useStartUp';

/**
 * Both hooks run above the providers and the error boundary: they can't use the Redux or query
 * context, and an error they throw isn't caught here.
 */
export function App() {
  useTheme();
  useStartUp();

  return (
    <GestureHandlerRootView style={styles.fill}>
      <View {...directionProps} {...touchProps} style={styles.fill}>
        <ScreenErrorBoundary label="root" inScreen={false}>
          <SafeArea>
            <QueryClientProvider client={queryClient}>
              <Provider store={store}>
                <StatusBar />
                <PersistGate persistor={persistor}>
                  <KeyboardProvider>
                    <UnderLock>
                      <MainNavigation />
                      <RootHosts />
                    </UnderLock>
                    <LockCover />
                  </KeyboardProvider>
                </PersistGate>
              </Provider>
            </QueryClientProvider>
            <SeasonalCorner />
          </SafeArea>
        </ScreenErrorBoundary>
      </View>
    </GestureHandlerRootView>
  );
}

/** Screen readers find nothing of the app while the lock lies over it. */
function UnderLock({ children }: { children: ReactNode }) {
  // Reading the lock here redraws only this wrapper when it changes. The children come from App as
  // the same elements.
  return (
    <View aria-hidden={useIsLockCover()} style={styles.fill}>
      <SheetHost>{children}</SheetHost>
    </View>
  );
}

/**
 * P.bg is read once, as this module loads, so the palette must be ready before the import.
 */
const styles = StyleSheet.create({ fill: { flex: 1, backgroundColor: P.bg } });
