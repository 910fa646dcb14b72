/*
 * Draws one photo or video of the gallery as a touchable picture. A video carries a play badge,
 * and a photo in select mode carries a circle with its number once chosen. What the tile shows
 * follows entirely from its props, so the grid must pass a new place whenever the selection
 * changes.
 */
import { formatDuration } from '@/core/format/formatDuration';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { cameraStrings } from '@/media/camera/cameraStrings';
import type { GalleryItem } from '@/platform/gallery';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { MediaBadge } from '@/ui/marks/MediaBadge';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  item: GalleryItem;
  /**
   * Counted from 0 and read out from 1, so the first tile is “Photo 1” to a screen reader.
   */
  position: number;
  /** In select mode: the item's place in the selection from 1, or 0 when it is not in it. */
  place: number | undefined;
  /**
   * Width divided by height: at the default, a tile 100 wide is 130 high.
   */
  aspectRatio?: number;
  onPress: () => void;
}

export function GalleryTile({ item, position, place, aspectRatio = 1 / 1.3, onPress }: Props) {
  const strings = usePack(cameraStrings);
  const isVideo = item.kind === 'video';
  // False both for 0 and for undefined, so select mode itself must be tested with `place ===
  // undefined`. Outside it, the tile reports no selected state at all, rather than “not selected”.
  const isSelected = Boolean(place);

  // A video gets no circle, since the picker refuses videos in select mode. One with a missing or
  // zero duration keeps its badge, without a time.
  return (
    <Touchable
      accessibilityLabel={fill(isVideo ? strings.videoNumber : strings.photoNumber, { n: position + 1 })}
      selected={place === undefined ? undefined : isSelected}
      onPress={onPress}
      style={[styles.tile, { aspectRatio }]}
    >
      <UIImage source={{ uri: item.previewUri }} style={[styles.picture, isSelected && styles.dimmed]} />
      {isVideo && (
        <MediaBadge
          icon="play"
          label={item.durationMs ? formatDuration(item.durationMs) : undefined}
          style={styles.duration}
        />
      )}
      {!isVideo && place !== undefined && (
        <View style={[styles.circle, isSelected && styles.filled]}>
          {isSelected && <Text style={styles.place}>{place}</Text>}
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: { margin: 1 },
  picture: { flex: 1 },
  dimmed: { opacity: 0.55 },
  duration: { bottom: 4, end: 4 },
  circle: {
    position: 'absolute',
    top: 6,
    end: 6,
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: P.white,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  filled: { backgroundColor: P.red },
  place: { fontFamily: fonts.PoppinsBold, fontSize: 11, color: P.onRed },
});
