/*
 * Centres its children in a tinted circle that assistive technology skips, as it is decoration
 * only.
 */
import type { ReactNode } from 'react';

import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** The soft disc behind a page's picture. */
export function HeroMark({ children }: { children: ReactNode }) {
  return (
    <View aria-hidden style={styles.disc}>
      {children}
    </View>
  );
}

/**
 * A radius of 56 is half of 112, which makes the square a circle.
 */
const styles = StyleSheet.create({
  disc: {
    width: 112,
    height: 112,
    borderRadius: 56,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.redSoft,
  },
});
