/*
 * Wraps a tab's content in a scrolling form page with even gaps, kept clear of the bottom edge of
 * the screen.
 */
import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { StyleSheet } from '@/ui/primitives';
import { FormScrollView } from '@/ui/screen/FormScrollView';

/** The body of a tab that is no long list. */
export function TabPage({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  // The later paddingBottom overrides the 16 from the page style: an inset of 34 gives 74.
  return (
    <FormScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 40 }]}>
      {children}
    </FormScrollView>
  );
}

const styles = StyleSheet.create({ page: { flexGrow: 1, gap: 12, padding: 16 } });
