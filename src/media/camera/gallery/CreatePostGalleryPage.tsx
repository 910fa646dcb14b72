import { FlashList } from '@shopify/flash-list';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { cameraStrings } from '@/media/camera/cameraStrings';
import { DarkNotice } from '@/media/camera/DarkNotice';
import { openComposer, openTextPost } from '@/media/camera/openComposer';
import { CropModal } from '@/media/editor/crop/CropModal';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { MediaChip } from '@/ui/buttons/MediaChip';
import { ChipRow } from '@/ui/list/ChipRow';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { DarkScreen } from '@/ui/screen/DarkScreen';
import { P } from '@/ui/theme/P';

import { GalleryTile } from './GalleryTile';
import { useGalleryPicker } from './useGalleryPicker';

const COLUMNS = 4;

const openCamera = () => navigate(screens.fennikReelCapture);

/** The first step of a new post: the phone's recent photos and videos. */
export function CreatePostGalleryPage() {
  const strings = usePack(cameraStrings);
  const common = useStrings();
  const { library, selection, croppingUri, next, ...picker } = useGalleryPicker();

  const placeholder = {
    idle: null,
    ready: null,
    loading: (
      <ActivityIndicator accessibilityLabel={strings.recents} color={P.white} style={styles.spinner} />
    ),
    failed: (
      <DarkNotice
        icon="image"
        message={strings.galleryAccess}
        action={strings.storyGallery}
        onAction={picker.openSystemPicker}
      />
    ),
  }[library.status];

  return (
    <DarkScreen title={strings.newPostTitle}>
      <View style={styles.tools}>
        <MediaChip icon="image" label={strings.recents} onPress={picker.openSystemPicker} />
        <MediaChip
          icon="copy"
          label={common.select}
          selected={selection !== null}
          onPress={picker.toggleSelecting}
        />
      </View>
      <FlashList
        data={library.data}
        numColumns={COLUMNS}
        keyExtractor={({ id }) => id}
        ListEmptyComponent={placeholder}
        renderItem={({ item, index }) => (
          <GalleryTile
            item={item}
            position={index}
            place={selection ? selection.indexOf(item) + 1 : undefined}
            onPress={() => picker.press(item)}
          />
        )}
      />
      {selection ? (
        <BrandButton
          title={selection.length > 0 ? `${common.next} (${selection.length})` : common.next}
          disabled={selection.length === 0}
          loading={next.busy}
          onPress={() => next.submit()}
          style={styles.next}
        />
      ) : (
        <ChipRow>
          <MediaChip label={strings.createPost} selected disabled />
          <MediaChip label={strings.createStory} onPress={() => navigate(screens.createStory)} />
          <MediaChip label={strings.createReel} onPress={openCamera} />
          <MediaChip label={strings.storyCamera} onPress={openCamera} />
          <MediaChip label={strings.text} onPress={openTextPost} />
        </ChipRow>
      )}
      {croppingUri ? (
        <CropModal
          uri={croppingUri}
          onCropped={(cropped) => openComposer([cropped])}
          onClose={picker.stopCropping}
        />
      ) : null}
    </DarkScreen>
  );
}

const styles = StyleSheet.create({
  tools: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 12, paddingBottom: 12 },
  spinner: { marginTop: 80 },
  next: { marginHorizontal: 16, marginTop: 8 },
});
