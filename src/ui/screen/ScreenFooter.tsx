/*
 * Draws its children in a bar with a hairline on top and hands `onLayout` on, so that a screen can
 * measure the bar.
 */
import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardStickyView } from '@/platform/keyboard';
import { StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** The bar that holds a screen's main action. It rides on the keyboard. */
export function ScreenFooter({
  children,
  onLayout,
}: {
  children: ReactNode;
  onLayout?: ViewProps['onLayout'];
}) {
  // The inset serves twice: 34 makes a bottom padding of 48, and is the offset while the keyboard
  // is open. `useRoomForFooter` takes it off the measured height, so these change together.
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardStickyView
      onLayout={onLayout}
      offset={{ opened: bottom }}
      style={[styles.footer, { paddingBottom: bottom + 14 }]}
    >
      {children}
    </KeyboardStickyView>
  );
}

const styles = StyleSheet.create({
  footer: {
    gap: 10,
    paddingHorizontal: 16,
    paddingTop: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: P.line,
    backgroundColor: P.bg,
  },
});
