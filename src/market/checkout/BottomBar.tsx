/*
 * Frames the buttons at the foot of a checkout screen and keeps them clear of the device's bottom
 * edge.
 */
import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { cs } from '@/ui/checkout/cs';
import { StyleSheet, View } from '@/ui/primitives';

/** Holds a checkout step's main button, below the scrolling content. */
export function BottomBar({ children }: { children: ReactNode }) {
  // Added to the fixed 16, so a device without an inset still has space below the button.
  const { bottom } = useSafeAreaInsets();
  return <View style={[cs.bottomBar, styles.bar, { paddingBottom: bottom + 16 }]}>{children}</View>;
}

/**
 * Comes after cs.bottomBar in the style array, so this position wins.
 */
const styles = StyleSheet.create({ bar: { position: 'relative', gap: 12 } });
