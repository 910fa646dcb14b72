import type { PropsWithChildren } from 'react';

import { fixedDirection } from '@/platform/direction';
import { StyleSheet, View } from '@/ui/primitives';

const ABOVE_EVERY_SCREEN = 9998;
// Outside the style sheet, from which the browser's development build would strip it.
const UNMIRRORED = fixedDirection('ltr');

/** A canvas over the whole window. Touches and screen readers pass it by, and Arabic does not mirror it. */
export function DecorationLayer({ testID, children }: PropsWithChildren<{ testID: string }>) {
  return (
    <View testID={testID} aria-hidden style={[styles.layer, UNMIRRORED]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    inset: 0,
    overflow: 'hidden',
    pointerEvents: 'none',
    zIndex: ABOVE_EVERY_SCREEN,
    elevation: ABOVE_EVERY_SCREEN,
  },
});
