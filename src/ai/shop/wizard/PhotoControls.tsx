/*
 * Shows the chosen photos as a grid of tiles, each with a button to remove it, and a last tile
 * that adds more. The photos and the upload state live in `talk`, so a press here calls into the
 * interview and the grid redraws from its list. The seller can go on with at least one photo and
 * no upload under way.
 */
import { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { type InterviewState, MAX_PHOTOS } from './useInterview';

export function PhotoControls({ talk }: { talk: InterviewState }) {
  const common = useStrings();
  const strings = usePack(zibboAiStrings);
  const { photos, uploading, addPhotos, removePhoto, next } = talk;
  // The uri is both the key of a tile and what removePhoto goes by, so the list must not hold the
  // same uri twice. The adding tile disappears at MAX_PHOTOS and is disabled during an upload,
  // while removing stays possible.
  return (
    <View style={styles.controls}>
      <View style={styles.grid}>
        {photos.map((uri) => (
          <View key={uri} style={styles.tile}>
            <UIImage standIn="picture" source={{ uri }} style={styles.picture} />
            <Touchable
              accessibilityLabel={common.remove}
              hitSlop={12}
              onPress={() => removePhoto(uri)}
              style={styles.remove}
            >
              <Icon name="x" size={13} color={P.onRed} />
            </Touchable>
          </View>
        ))}
        {photos.length < MAX_PHOTOS && (
          <Touchable disabled={uploading} onPress={() => addPhotos()} style={[styles.tile, styles.add]}>
            {uploading ? (
              <ActivityIndicator aria-hidden color={P.accent} />
            ) : (
              <Icon name="plus" size={22} color={P.mute} />
            )}
            <Text numberOfLines={2} style={styles.label}>
              {uploading ? strings.uploading : strings.addPhotos}
            </Text>
          </Touchable>
        )}
      </View>
      <BrandButton
        small
        title={common.next}
        disabled={photos.length === 0 || uploading}
        onPress={next}
        style={styles.next}
      />
    </View>
  );
}

/**
 * The remove button is 22 wide and hangs 5 over the tile's corner; its hitSlop of 12 on each side
 * brings the touch area to 46. `end` puts it on the left in right-to-left languages.
 */
const styles = StyleSheet.create({
  controls: { gap: 12 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: { width: 76, height: 76, borderRadius: 12 },
  picture: { width: '100%', height: '100%', borderRadius: 12 },
  remove: {
    position: 'absolute',
    top: -5,
    end: -5,
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: P.red,
  },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    padding: 4,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: P.edge,
    backgroundColor: P.surface,
  },
  label: { fontSize: 10, lineHeight: 13, color: P.mute, textAlign: 'center' },
  next: { alignSelf: 'flex-end' },
});
