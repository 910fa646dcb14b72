/*
 * Draws one entry of an "add yours" chain: its picture fills the tile, with the member's name in a
 * band over the bottom edge. The entry that began the chain also gets a badge in the top corner.
 * The tile decides nothing about the press and leaves it to the caller.
 */
import { usePack } from '@/i18n/usePack';
import { PAINT, PHOTO_ASPECT } from '@/social/stories/layers/canvas';
import type { AddYoursEntry } from '@/social/stories/stickers/StickerState';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

interface Props {
  entry: AddYoursEntry;
  /**
   * Adds a star after the name.
   */
  isMine: boolean;
  onPress: () => void;
}

export function ChainTile({ entry: { thumb, isRoot, user }, isMine, onPress }: Props) {
  const strings = usePack(stickerStrings);
  return (
    <Touchable onPress={onPress} style={styles.tile}>
      <UIImage source={{ uri: thumb }} hideImageDefault style={StyleSheet.absoluteFill} />
      {isRoot && (
        <View style={styles.badge}>
          <Text style={[styles.text, styles.started]}>{strings.seStarted}</Text>
        </View>
      )}
      <View style={styles.band}>
        <Text numberOfLines={1} style={styles.text}>
          @{user.username}
          {isMine ? ' ★' : ''}
        </Text>
      </View>
    </Touchable>
  );
}

/**
 * The picture and the badge are positioned absolutely, so the band is the only child in the flow
 * and `flex-end` puts it at the bottom. `overflow` clips the picture and the band to the round
 * corners. The margin of 3 leaves 6 between neighbours.
 */
const styles = StyleSheet.create({
  tile: {
    aspectRatio: PHOTO_ASPECT,
    justifyContent: 'flex-end',
    margin: 3,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: PAINT.ink,
  },
  badge: {
    position: 'absolute',
    top: 6,
    start: 6,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: PAINT.yellow,
  },
  band: { paddingHorizontal: 8, paddingVertical: 5, backgroundColor: PAINT.glass },
  text: { fontFamily: fonts.PoppinsSemiBold, fontSize: 12, color: PAINT.white },
  started: { fontSize: 11, color: PAINT.ink },
});
