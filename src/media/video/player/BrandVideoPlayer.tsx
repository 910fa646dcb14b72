/*
 * Wraps the platform's video player with a poster or loader, subtitles, a picture on top and a
 * mute button. The outer component only sets a key, and the inner one holds the state. The first
 * frame takes the poster or loader away and lets the subtitles in, progress is shared between
 * subtitles and caller, and a load error can replace the native player while the rest stays
 * mounted.
 */
import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { SubtitleOverlay, type SubtitleOverlayHandle } from '@/media/video/subtitles/SubtitleOverlay';
import { videoStrings } from '@/media/video/videoStrings';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import type { VideoInfo, VideoPlayerHandle } from '@/platform/video/VideoPlayerProps';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, View } from '@/ui/primitives';

import { BrandVideoLoader } from './BrandVideoLoader';
import { useLoadRetry } from './useLoadRetry';
import { VideoPoster } from './VideoPoster';

const CONTROLS_BOTTOM = 40;
const CONTROLS_MARGIN = 10;
/**
 * Asked for only when the caller listens to progress; subtitles alone leave the interval to the
 * player.
 */
const FINE_PROGRESS_MS = 200;

interface Props {
  videoUrl: string;
  /** Names the video in crash reports. */
  videoId?: string;
  ref?: Ref<VideoPlayerHandle>;
  style?: StyleProp<ViewStyle>;
  resizeMode?: 'cover' | 'contain';
  controls?: boolean;
  muted?: boolean;
  paused?: boolean;
  repeat?: boolean;
  /** Leaves the audio focus to other players. */
  mixWithOthers?: boolean;
  rate?: number;
  thumbnailUrl?: string;
  /** Keeps the poster up after the first frame. */
  holdThumbnail?: boolean;
  /** A picture drawn over the whole video. */
  overlayUrl?: string;
  hideMuteButton?: boolean;
  controlsSide?: 'left' | 'right';
  /** Lifts the mute button and the subtitles. */
  controlsBottomInset?: number;
  subtitlesPostId?: string;
  subtitlesBottom?: number;
  subtitlesRightInset?: number;
  /** The mute button was pressed. `muted` is the caller's to change. */
  onSetMuted?: () => void;
  onVideoLoad?: (info: VideoInfo) => void;
  onProgress?: (seconds: number) => void;
  onEnded?: () => void;
  onStopped?: () => void;
}

/** The player for the videos of posts. A new address starts afresh, with its poster and its one retry. */
export function BrandVideoPlayer(props: Props) {
  // The key makes React mount everything anew for another address, so the retry count, hasFrame
  // and hasEnded need no code to reset them.
  return <Playback key={props.videoUrl} {...props} />;
}

function Playback({
  videoUrl,
  videoId,
  ref,
  style,
  resizeMode = 'cover',
  controls,
  muted,
  paused,
  repeat = true,
  mixWithOthers,
  rate,
  thumbnailUrl,
  holdThumbnail = false,
  overlayUrl,
  hideMuteButton,
  controlsSide = 'right',
  controlsBottomInset = 0,
  subtitlesPostId,
  subtitlesBottom,
  subtitlesRightInset,
  onSetMuted,
  onVideoLoad,
  onProgress,
  onEnded,
  onStopped,
}: Props) {
  const strings = usePack(videoStrings);
  const player = useRef<VideoPlayerHandle>(null);
  const subtitles = useRef<SubtitleOverlayHandle>(null);
  // True after a video that does not repeat has played to its end. It is a ref because nothing
  // drawn depends on it.
  const hasEnded = useRef(false);
  const [hasFrame, setHasFrame] = useState(false);
  // The attempt is the key of the native player, so a new number builds a new player for the same
  // address. The remaining members are spread last among its props and would win over an earlier
  // one of the same name.
  const { attempt, ...loadEvents } = useLoadRetry({ videoUrl, videoId });
  // An inset of 20 puts the mute button 60 above the lower edge. The subtitles use the same height
  // unless they are given their own.
  const bottom = CONTROLS_BOTTOM + controlsBottomInset;

  function seek(seconds: number) {
    // Without this, a play after seeking back from the end would jump to 0 instead of going on
    // from the chosen place.
    hasEnded.current = false;
    player.current?.seek(seconds);
  }

  // The caller gets this handle and not the native player's. It looks up the player at each call,
  // so it still works after a retry has replaced it.
  useImperativeHandle(ref, () => ({
    seek,
    pause: () => player.current?.pause(),
    play() {
      // After the end, play starts the video over.
      if (hasEnded.current) seek(0);
      player.current?.play();
    },
  }));

  function reportProgress(seconds: number) {
    // The subtitles mount after the first frame, so until then there is nobody to tell the time
    // to.
    subtitles.current?.onTime(seconds);
    onProgress?.(seconds);
  }

  // Later children lie over earlier ones, so the mute button stays on top. Without controls the
  // video takes no touches and lets them through to what lies behind it.
  return (
    <View style={[styles.frame, style]}>
      <View style={[StyleSheet.absoluteFill, !controls && styles.untouchable]}>
        <VideoPlayer
          key={attempt}
          ref={player}
          uri={videoUrl}
          style={StyleSheet.absoluteFill}
          contentFit={resizeMode}
          controls={controls}
          muted={muted}
          paused={paused}
          loop={repeat}
          mixWithOthers={mixWithOthers}
          rate={rate}
          progressIntervalMs={onProgress ? FINE_PROGRESS_MS : undefined}
          onProgress={onProgress || subtitlesPostId ? reportProgress : undefined}
          onLoad={onVideoLoad}
          onFirstFrame={() => setHasFrame(true)}
          onEnd={() => {
            // A repeating video starts over by itself, so it is not marked as ended.
            hasEnded.current = !repeat;
            onEnded?.();
          }}
          onStopped={onStopped}
          {...loadEvents}
        />
      </View>
      {thumbnailUrl ? (
        <VideoPoster uri={thumbnailUrl} resizeMode={resizeMode} visible={!hasFrame || holdThumbnail} />
      ) : (
        !hasFrame && <BrandVideoLoader />
      )}
      {overlayUrl ? <VideoPoster uri={overlayUrl} resizeMode={resizeMode} visible /> : null}
      {/* The first picture does not wait for them. */}
      {subtitlesPostId && hasFrame ? (
        <SubtitleOverlay
          key={subtitlesPostId}
          ref={subtitles}
          postId={subtitlesPostId}
          active={!paused}
          bottom={subtitlesBottom ?? bottom}
          rightInset={subtitlesRightInset}
        />
      ) : null}
      {!hideMuteButton && (
        <IconButton
          icon={muted ? 'volume-x' : 'volume-2'}
          label={muted ? strings.soundOn : strings.soundOff}
          variant="overMedia"
          size={16}
          hitSlop={6}
          onPress={() => onSetMuted?.()}
          style={[styles.mute, { bottom, [controlsSide === 'left' ? 'start' : 'end']: CONTROLS_MARGIN }]}
        />
      )}
    </View>
  );
}

/**
 * The frame is three wide to four high, so a width of 300 gives 400, unless the caller's style,
 * which is applied after it, says otherwise.
 */
const styles = StyleSheet.create({
  frame: { width: '100%', aspectRatio: 0.75, overflow: 'hidden' },
  untouchable: { pointerEvents: 'none' },
  mute: { position: 'absolute', minWidth: 32, minHeight: 32 },
});
