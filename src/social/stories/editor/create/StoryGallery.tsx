/*
 * Offers the sources of a story as tiles, chips and a grid of recent media. A grid photo, once
 * cropped, and a finished collage go straight to onPicked, while the camera and the phone's own
 * pickers run through picks, which reports to the page by its own callback. A chosen sound is only
 * passed up through onSound, and comes back as a prop to name the music tile.
 */
import { useState } from 'react';

import type { PickedMedia } from '@/core/media/PickedMedia';
import type { PostMusic } from '@/core/media/PostMusic';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { Load } from '@/lib/useLoad';
import { cameraStrings } from '@/media/camera/cameraStrings';
import { GalleryGrid } from '@/media/camera/gallery/GalleryGrid';
import { CropModal } from '@/media/editor/crop/CropModal';
import { MusicPicker } from '@/media/music/picker/MusicPicker';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import type { GalleryItem } from '@/platform/gallery';
import { CollagePicker } from '@/social/stories/editor/collage/CollagePicker';
import { storyEditorStrings } from '@/social/stories/editor/storyEditorStrings';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { MediaChip } from '@/ui/buttons/MediaChip';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { DarkScreen } from '@/ui/screen/DarkScreen';
import { toast } from '@/ui/toast';

import { StartTile } from './StartTile';
import { MAX_PHOTO_SIDE_PX, toPhotoMedia } from './storyMedia';
import type { StoryPicks } from './useStoryPicks';

/**
 * Holding the camera tile this long films a video, and a shorter press takes a photo.
 */
const LONG_PRESS_MS = 350;

/**
 * The sound is chosen before the media it will go with, and null means none. onPicked takes a
 * single item, since several photos at once come only through picks. joinsChain adds one more
 * tile, which takes a photo just as the camera tile does.
 */
interface Props {
  library: Load<GalleryItem[]>;
  picks: StoryPicks;
  sound: PostMusic | null;
  joinsChain: boolean;
  onSound: (music: PostMusic | null) => void;
  onPicked: (media: PickedMedia) => void;
}

/** The first step of a story: where its photo or video comes from. */
export function StoryGallery({ library, picks, sound, joinsChain, onSound, onPicked }: Props) {
  const strings = usePack(storyEditorStrings);
  const camera = usePack(cameraStrings);
  const { seAddYours } = usePack(stickerStrings);
  const common = useStrings();
  // The music tile shows the title of the chosen sound, and the common word for music when there
  // is no sound or its title is empty.
  const music = useSheet();
  // onPicked puts the editor in the place of this gallery, sheets included, so a finished collage
  // is handed over through closeThen and not directly.
  const collage = useSheet();
  // The grid photo that is being cropped. While it is undefined, the crop modal isn't mounted at
  // all, so each photo starts with a fresh one. A tapped video never gets here: it opens the
  // phone's video picker.
  const [croppingUri, setCroppingUri] = useState<string>();

  return (
    <DarkScreen
      title={strings.addToStory}
      right={
        <IconButton
          variant="overMedia"
          icon="settings"
          label={strings.storySettings}
          onPress={() => toast.show(`${common.settings} ${strings.comingSoon}`)}
        />
      }
    >
      <View style={styles.row}>
        <StartTile
          icon="camera"
          label={camera.storyCamera}
          delayLongPress={LONG_PRESS_MS}
          onPress={picks.shoot}
          onLongPress={picks.film}
        />
        {joinsChain && <StartTile icon="plus-circle" label={seAddYours} onPress={picks.shoot} />}
        <StartTile icon="smile" label={camera.effects} onPress={() => navigate(screens.banubaEffects)} />
        <StartTile icon="music" label={sound?.title || common.music} onPress={music.open} />
        <StartTile icon="grid" label={strings.collage} onPress={collage.open} />
      </View>
      <View style={styles.row}>
        <MediaChip icon="chevron-down" label={camera.recents} onPress={picks.pickAny} />
        <MediaChip icon="copy" label={common.select} onPress={picks.pickSeveral} />
      </View>
      <GalleryGrid
        library={library}
        onOpenSystemPicker={picks.pickAny}
        onPress={({ kind, uri }) => (kind === 'video' ? picks.pickVideo() : setCroppingUri(uri))}
      />
      <MusicPicker
        visible={music.visible}
        isVideo={false}
        initial={sound}
        onSelect={onSound}
        onClose={music.close}
      />
      <CollagePicker {...collage.props} onDone={(media) => collage.closeThen(() => onPicked(media))} />
      {croppingUri ? (
        <CropModal
          uri={croppingUri}
          maxSide={MAX_PHOTO_SIDE_PX}
          onCropped={(cropped) => onPicked(toPhotoMedia(cropped))}
          onClose={() => setCroppingUri(undefined)}
        />
      ) : null}
    </DarkScreen>
  );
}

/**
 * The wrap is what lets the last tile go below. Five tiles of at least 58 with four gaps of 8 and
 * 24 of side padding need a width of 346, and four tiles need 280.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: 8,
    paddingHorizontal: 12,
    paddingBottom: 12,
  },
});
