import { SafeAreaInsetsContext, SafeAreaProvider } from 'react-native-safe-area-context';

import type { SafeAreaProps } from './SafeArea';

/** As high as a phone's status bar, which a browser lacks. */
const INSETS = { top: 24, bottom: 0, left: 0, right: 0 };

export function SafeArea({ children }: SafeAreaProps) {
  return (
    <SafeAreaProvider>
      <SafeAreaInsetsContext value={INSETS}>{children}</SafeAreaInsetsContext>
    </SafeAreaProvider>
  );
}
