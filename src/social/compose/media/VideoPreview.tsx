/*
 * Shows one video of the draft, from its preparation to the choice of cover and filters.
 * `useVideoPreparation` works on the item and reports changes through `onUpdateMedia`, while its
 * progress feeds a ring. For a local file the ring has to close before the two buttons appear; a
 * stored one, which has a `url`, gets neither ring nor buttons. The player stops whenever
 * something else has the member's attention.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import type { PickedMedia } from '@/core/media/PickedMedia';
import { usePack } from '@/i18n/usePack';
import { editorStrings } from '@/media/editor/editorStrings';
import { VideoPoster } from '@/media/video/player/VideoPoster';
import { files } from '@/platform/files';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import { composeStrings } from '@/social/compose/composeStrings';
import { UIImage } from '@/ui/images/UIImage';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { ProgressRing } from '@/ui/states/ProgressRing';
import { P } from '@/ui/theme/P';

import { needsCompression, overlayOf, ratioOf } from './formMedia';
import { MediaPage, type MediaPageProps, PageButton } from './MediaPage';
import { useVideoPreparation } from './useVideoPreparation';
import { VideoCoverPicker } from './VideoCoverPicker';

/** Room for the page's buttons, which would cover the player's own controls. */
const BUTTON_BAR_HEIGHT = 56;

interface Props extends MediaPageProps {
  /**
   * A new object after every update, while the page stays mounted as long as the key is the same;
   * what is read once at mount does not follow it.
   */
  item: PickedMedia;
  /**
   * False for pages scrolled out of place, which stay mounted but must not play.
   */
  isCurrent: boolean;
  onEdit: () => void;
  onUpdateMedia: (changes: Partial<PickedMedia>) => void;
}

/**
 * `page` still holds `size`, which serves twice: for the frame, and for the player's box, which a
 * local file has shortened by the button bar. A page 360 high leaves 304 for the player.
 */
export function VideoPreview({ item, isCurrent, onEdit, onUpdateMedia, ...page }: Props) {
  const { filters } = usePack(editorStrings);
  const strings = usePack(composeStrings);
  // A screen opened on top, such as the filter editor, can leave this one mounted, so playback
  // depends on focus as well as on the current page.
  const isFocused = useIsFocused();
  const cover = useSheet();
  // Fixed, so that the compressed file does not reload a playing video.
  const [source] = useState(() => files.toUri(item.path));
  // Decided once at mount; after that only the ring's closing turns it off. The item may be marked
  // compressed earlier, but the buttons still wait until the ring has visibly filled. An item
  // compressed before mounting starts without a ring.
  const [isRingShown, setRingShown] = useState(() => needsCompression(item));
  // May give the item a new path. The player keeps its first source, whereas the cover picker
  // reads `item.path` when drawn and so gets the current file.
  const progress = useVideoPreparation(item, onUpdateMedia);
  // Drawn in the player's own box and fitted in the same way, so that an overlay of the film's
  // shape lines up with the picture.
  const overlay = overlayOf(item);

  return (
    <MediaPage {...page}>
      <View style={{ ...page.size, height: page.size.height - (item.url ? 0 : BUTTON_BAR_HEIGHT) }}>
        <VideoPlayer
          uri={source}
          muted
          controls
          mixWithOthers
          contentFit="contain"
          paused={!isCurrent || !isFocused || cover.visible}
          onLoad={({ durationSeconds }) => onUpdateMedia({ duration: durationSeconds })}
          style={StyleSheet.absoluteFill}
        />
        {overlay && <VideoPoster uri={files.toUri(overlay)} resizeMode="contain" visible />}
      </View>
      {isRingShown && (
        <View style={styles.still}>
          <UIImage
            source={{ uri: item.thumbnailUrl && files.toUri(item.thumbnailUrl) }}
            hideImageDefault
            style={StyleSheet.absoluteFill}
          />
          <ProgressRing
            label={strings.preparingVideo}
            size={20}
            strokeWidth={2}
            color={P.red}
            durationMs={2000}
            progress={progress}
            onClosed={() => setRingShown(false)}
          />
        </View>
      )}
      {!isRingShown && !item.url && (
        <>
          <PageButton
            side="start"
            label={strings.vcButton}
            ticked={item.coverTimeMs !== undefined}
            onPress={cover.open}
          />
          <PageButton side="end" label={filters} ticked={Boolean(item.filter)} onPress={onEdit} />
        </>
      )}
      {cover.visible && (
        <VideoCoverPicker
          uri={files.toUri(item.path)}
          ratio={ratioOf(item)}
          initialMs={item.coverTimeMs}
          onClose={cover.close}
          onPick={(coverTimeMs) => onUpdateMedia({ coverTimeMs })}
        />
      )}
    </MediaPage>
  );
}

const styles = StyleSheet.create({
  still: {
    position: 'absolute',
    top: 46,
    start: 12,
    width: 50,
    height: 70,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    overflow: 'hidden',
  },
});
