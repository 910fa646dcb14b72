/*
 * Draws a coloured square with a glyph for a track, and a small play or pause badge if asked.
 * Colour, glyph and ink follow from the genre and the id, while the size decides the weight of the
 * details.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { Icon, type IconSource, toGlyph } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { genreStyle } from './genreStyle';

const DARK_INK = '#0B0B0B';

interface Props {
  genre?: string;
  id?: number;
  size?: number;
  /** Drawn in place of the genre's glyph. */
  icon?: IconSource;
  borderColor?: string;
  /** A small mark on the corner. */
  badge?: 'play' | 'pause';
  /**
   * Applied last, so it can override the size and the colours.
   */
  style?: StyleProp<ViewStyle>;
}

/** The square that stands for a track. */
export function MusicCover({ genre, id = 0, size = 44, icon, borderColor = DARK_INK, badge, style }: Props) {
  const look = genreStyle(genre, id);
  // At the default 44 the border is 2, the badge 18 and the glyph 18 (18.48 rounded). From 80 on
  // they are 3, 34 and, at 80 itself, 34.
  const isLarge = size >= 80;
  const badgeSize = isLarge ? 34 : 18;
  return (
    <View
      style={[
        styles.cover,
        { width: size, height: size, backgroundColor: look.color, borderColor, borderWidth: isLarge ? 3 : 2 },
        style,
      ]}
    >
      <Icon
        {...toGlyph(icon ?? look.icon)}
        size={Math.round(size * 0.42)}
        color={look.dark ? DARK_INK : P.white}
      />
      {badge && (
        <View style={[styles.badge, { width: badgeSize, height: badgeSize }]}>
          <Icon name={badge} size={badgeSize / 2} color={P.onYellow} />
        </View>
      )}
    </View>
  );
}

/**
 * The badge hangs 6 points over the corner, so the cover must not clip its content. Its radius is
 * half of the large badge and more than half of the small one, so both are round.
 */
const styles = StyleSheet.create({
  cover: { borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    bottom: -6,
    end: -6,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.yellow,
  },
});
