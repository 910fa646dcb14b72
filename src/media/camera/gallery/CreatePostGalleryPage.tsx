/*
 * Lays out the gallery step of a new post, while useGalleryPicker holds the state and decides what
 * a tap means. Outside select mode a tapped photo goes to the crop modal, and a row of chips leads
 * to the other kinds of post. In select mode that row gives way to a Next button, which prepares
 * the chosen photos and hands them to the composer.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { cameraStrings } from '@/media/camera/cameraStrings';
import { openComposer, openTextPost } from '@/media/camera/openComposer';
import { CropModal } from '@/media/editor/crop/CropModal';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { MediaChip } from '@/ui/buttons/MediaChip';
import { ChipRow } from '@/ui/list/ChipRow';
import { StyleSheet, View } from '@/ui/primitives';
import { DarkScreen } from '@/ui/screen/DarkScreen';

import { GalleryGrid } from './GalleryGrid';
import { useGalleryPicker } from './useGalleryPicker';

/**
 * The reel chip and the story camera chip share this, so both lead to the same capture screen.
 */
const openCamera = () => navigate(screens.fennikReelCapture);

/** The first step of a new post: the phone's recent photos and videos. */
export function CreatePostGalleryPage() {
  const strings = usePack(cameraStrings);
  const common = useStrings();
  // A null selection means that select mode is off, which is not the same as an empty one. Null
  // shows the chips, an empty list shows Next disabled, and three chosen photos add “(3)” to its
  // label.
  const { library, selection, croppingUri, next, ...picker } = useGalleryPicker();

  // The crop modal is mounted only while there is a uri to crop. Its result goes to the composer
  // as the only item and does not pass through Next.
  return (
    <DarkScreen title={strings.newPostTitle} sending={picker.sending}>
      <View style={styles.tools}>
        <MediaChip icon="image" label={strings.recents} onPress={picker.openSystemPicker} />
        <MediaChip
          icon="copy"
          label={common.select}
          selected={selection !== null}
          onPress={picker.toggleSelecting}
        />
      </View>
      <GalleryGrid
        library={library}
        selection={selection}
        onPress={picker.press}
        onOpenSystemPicker={picker.openSystemPicker}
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
  next: { marginHorizontal: 16, marginTop: 8 },
});
