/*
 * Draws a dark pill with a play or heart glyph over a tile's corner, and the count beside it if
 * there is one. An undefined or empty count leaves the glyph alone.
 */
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/** A glyph and its count in a tile's lower corner. */
export function TileCount({ icon, count }: { icon: 'play' | 'heart'; count?: string }) {
  return (
    <View style={styles.pill}>
      <Icon type="Ionicons" name={icon} size={12} color={P.white} />
      {count ? (
        <Typography variant="caption" color="white">
          {count}
        </Typography>
      ) : null}
    </View>
  );
}

/**
 * The radius is half the minimum height, which rounds the ends fully. Without `pointerEvents:
 * 'none'` the pill would catch presses meant for the tile beneath it.
 */
const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    start: 6,
    bottom: 6,
    minHeight: 22,
    gap: 4,
    paddingHorizontal: 6,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 11,
    backgroundColor: 'rgba(0,0,0,0.6)',
    pointerEvents: 'none',
  },
});
