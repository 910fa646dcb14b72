import type { ReactNode } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

export interface SafeAreaProps {
  children: ReactNode;
}

/** Tells the screens how much of them the phone's own bars cover. */
export function SafeArea({ children }: SafeAreaProps) {
  return <SafeAreaProvider initialMetrics={initialWindowMetrics}>{children}</SafeAreaProvider>;
}
