/*
 * Draws the round pictures of the highlight row: the cover of one highlight, or a dashed ring with
 * a plus. Both build on the same ring style, so they keep one size.
 */
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { Highlight } from './Highlight';

/**
 * Outer width of the ring. The picture is 8 smaller, so 48, which leaves 4 on each side with the
 * border of 1.5 included.
 */
const SIZE = 56;

export function HighlightCircle({ cover }: Pick<Highlight, 'cover'>) {
  return (
    <View style={styles.ring}>
      <UIImage
        source={{ uri: cover?.thumbnailUrl ?? cover?.url }}
        hideImageDefault
        style={styles.picture}
        styleEmptyImage={styles.picture}
      />
    </View>
  );
}

export function NewHighlightCircle() {
  return (
    <View style={[styles.ring, styles.dashed]}>
      <Icon name="plus" size={22} color={P.mute} />
    </View>
  );
}

const styles = StyleSheet.create({
  ring: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: SIZE / 2,
    borderColor: P.mute,
  },
  dashed: { borderStyle: 'dashed' },
  picture: { width: SIZE - 8, height: SIZE - 8, borderRadius: SIZE / 2, backgroundColor: P.surfaceAlt },
});
