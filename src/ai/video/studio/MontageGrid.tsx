/*
 * Shows the chosen montage items as numbered square tiles, each with a button that removes it, and
 * ends with a tile for adding more. The list belongs to the caller: taps go out through the two
 * callbacks, and the grid changes once new items come in. The numbers follow the order of the
 * array, which is also the order in which the files are uploaded.
 */
import { aiVideoStrings } from '@/ai/video/aiVideoStrings';
import { VideoStill } from '@/components/video/VideoStill';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { files } from '@/platform/files';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { type AiVideoSource, isVideoMedia } from './AiVideoSource';
import { MAX_MONTAGE_ITEMS } from './StudioWork';

interface Props {
  items: readonly AiVideoSource[];
  /**
   * May return a promise. The grid neither waits for it nor reads its result.
   */
  onAdd: () => unknown;
  /**
   * Gets the item object and not its position, because the caller finds the one to drop by
   * identity. Two picks of one file are two objects and can be removed one by one.
   */
  onRemove: (item: AiVideoSource) => void;
}

/**
 * The key joins path and index, as the same file may stand in the list twice and the path alone
 * would then repeat. The adding tile shows with 19 items and is gone with 20.
 */
export function MontageGrid({ items, onAdd, onRemove }: Props) {
  const strings = usePack(aiVideoStrings);
  return (
    <View style={styles.grid}>
      {items.map((item, index) => (
        <View key={`${item.path} ${index}`} style={styles.tile}>
          {isVideoMedia(item) ? (
            <VideoStill uri={item.path} style={styles.fill} />
          ) : (
            <UIImage standIn="picture" source={{ uri: files.toUri(item.path) }} style={styles.fill} />
          )}
          <Text style={[styles.mark, styles.number]}>{index + 1}</Text>
          <Touchable
            accessibilityLabel={fill(strings.aivRemoveItem, { position: index + 1 })}
            hitSlop={12}
            onPress={() => onRemove(item)}
            style={[styles.mark, styles.remove]}
          >
            <Icon name="x" size={13} color={P.white} />
          </Touchable>
        </View>
      ))}
      {items.length < MAX_MONTAGE_ITEMS && (
        <Touchable
          accessibilityLabel={strings.aivAddMedia}
          onPress={() => void onAdd()}
          style={[styles.tile, styles.add]}
        >
          <Icon name="plus" size={24} color={P.mute} />
        </Touchable>
      )}
    </View>
  );
}

/**
 * The number's line height equals the 22 of its round mark, which centres the digit vertically.
 * `start` and `end` swap sides in a right-to-left layout.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: { width: 76, height: 76, borderRadius: 12, overflow: 'hidden', backgroundColor: P.surfaceAlt },
  fill: { width: '100%', height: '100%' },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: P.edge,
    backgroundColor: P.surface,
  },
  mark: {
    position: 'absolute',
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: 'rgba(0,0,0,0.65)',
  },
  remove: { top: 4, end: 4 },
  number: {
    bottom: 4,
    start: 4,
    fontFamily: fonts.PoppinsSemiBold,
    fontSize: 11,
    lineHeight: 22,
    color: P.white,
    textAlign: 'center',
  },
});
