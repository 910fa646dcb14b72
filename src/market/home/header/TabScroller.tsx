import type { PropsWithChildren } from 'react';

import { rtlFlip } from '@/i18n/rtlFlip';
import { Gradient } from '@/ui/Gradient';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { withAlpha } from '@/ui/theme/rgb';

const FADE_WIDTH = 32;

/** A line of tabs between other controls. It fades at its end, so that a label there reads as "more", not as cut off. */
export function TabScroller({ children }: PropsWithChildren) {
  return (
    <View style={styles.frame}>
      <ScrollView
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.tabs}
      >
        {children}
      </ScrollView>
      <Gradient colors={[withAlpha(P.bg, 0), P.bg]} direction="across" style={[styles.fade, rtlFlip]} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  // The last tab can be scrolled clear of the fade.
  tabs: { paddingEnd: FADE_WIDTH / 2 },
  fade: { position: 'absolute', top: 0, bottom: 0, end: 0, width: FADE_WIDTH, pointerEvents: 'none' },
});
