/*
 * Plays one video of a post at a fixed ratio, behind the sensitive gate and inside a double-tap
 * area. Playback follows the caller's isPlaying but yields to a playing story. The sound is a
 * shared preference rather than state of this page, and a press on the sound button writes it to
 * the store as well.
 */
import { setMuteVideo } from '@/core/store/slices/appActions';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useAppSelector } from '@/core/store/useAppSelector';
import { BrandVideoPlayer } from '@/media/video/player/BrandVideoPlayer';
import { useSoundOn } from '@/media/video/soundPref';
import type { PostFile } from '@/social/post/PostFile';
import { SensitiveGate } from '@/social/post/sensitive/SensitiveGate';
import { DoubleTouchableOpacity } from '@/ui/buttons/DoubleTouchableOpacity';
import { StyleSheet, View } from '@/ui/primitives';

/** The player leaves room for a full screen's captions; on a card its sound button sits in the corner. */
const CONTROLS_INSET = -28;

interface Props {
  file: PostFile;
  videoId: string;
  /**
   * Final, unlike a photo's shape: nothing here measures the video and corrects it.
   */
  ratio: number;
  /**
   * A request, not a guarantee: the player is also paused while the store says that a story plays.
   */
  isPlaying: boolean;
  controls?: boolean;
  mixWithOthers?: boolean;
  subtitlesPostId?: string;
  subtitlesBottom?: number;
  subtitlesRightInset?: number;
  onPress?: () => void;
  onDoublePress: () => void;
}

/**
 * What is not picked out by name, such as videoId, controls and the subtitle settings, goes to the
 * player unchanged through the rest object. A new player option only needs a place in Props.
 */
export function VideoPage({ file, ratio, isPlaying, onPress, onDoublePress, ...player }: Props) {
  const dispatch = useAppDispatch();
  const isStoryPlaying = useAppSelector((state) => state.appReducer.isStoryPlaying);
  const [isSoundOn, setSoundOn] = useSoundOn();
  // Used for the outer view and for the player, so both keep the same shape.
  const frame = { aspectRatio: ratio };

  function toggleSound() {
    setSoundOn(!isSoundOn);
    // The store keeps muted, the opposite of sound on, so the old value is already the right one:
    // with sound on, the preference becomes false and muted becomes true.
    dispatch(setMuteVideo(isSoundOn));
  }

  return (
    <View style={frame}>
      <SensitiveGate
        sensitive={file.sensitive}
        mediaKey={file.url}
        preview={file.thumbnailUrl}
        style={styles.cover}
      >
        <DoubleTouchableOpacity
          testID="post-video"
          role="none"
          accessible={false}
          onPress={onPress}
          onDoublePress={onDoublePress}
        >
          <BrandVideoPlayer
            {...player}
            videoUrl={file.url}
            thumbnailUrl={file.thumbnailUrl}
            overlayUrl={file.branded ? undefined : file.overlayUrl}
            paused={!isPlaying || isStoryPlaying}
            muted={!isSoundOn}
            controlsBottomInset={player.controls ? 0 : CONTROLS_INSET}
            onSetMuted={toggleSound}
            style={frame}
          />
        </DoubleTouchableOpacity>
      </SensitiveGate>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { flex: 1 },
});
