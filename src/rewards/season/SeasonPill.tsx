/*
 * Draws a rounded, coloured label that looks like a button but handles no press itself; in the
 * banner, the surrounding Touchable does that.
 */
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { P } from '@/ui/theme/P';

import type { SeasonPalette } from './client/seasonPalettes';

/** The look of the game's buttons. */
export const SeasonPill = ({ title, pal }: { title: string; pal: SeasonPalette }) => (
  <View style={[styles.pill, { backgroundColor: pal.accent2 }]}>
    <AntonText size={16} style={styles.title}>
      {title}
    </AntonText>
  </View>
);

/**
 * The radius is far more than half the height, so the ends stay round if larger text makes the
 * pill grow.
 */
const styles = StyleSheet.create({
  pill: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 18,
    borderWidth: 2,
    borderRadius: 999,
    borderColor: P.black,
  },
  title: { color: P.black },
});
