/*
 * Plays one video page of the feed and lays the caption, the rail and the scrubber over it.
 * Whether it plays is derived from the page's place, its screen, the member's pause and the
 * scrubbing. The player reports time and length into refs, from which the scrubber and the cast
 * hook are served, while state holds only what must be drawn again.
 */
import { useEffect, useRef, useState, type ReactNode } from 'react';

import { usePack } from '@/i18n/usePack';
import { firstVideoIndex } from '@/media/video/hasVideo';
import { useVideoSpeed } from '@/media/video/playbackPrefs';
import { BrandVideoPlayer } from '@/media/video/player/BrandVideoPlayer';
import { useCastVideo } from '@/media/video/player/useCastVideo';
import { useSoundOn } from '@/media/video/soundPref';
import { videoStrings } from '@/media/video/videoStrings';
import type { VideoPlayerHandle } from '@/platform/video/VideoPlayerProps';
import type { Post } from '@/social/post/Post';
import type { PostFile } from '@/social/post/PostFile';
import { Gradient } from '@/ui/Gradient';
import { Icon } from '@/ui/icons/Icon';
import { Pressable, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { overVideo, SUBTITLES_END_INSET, SUBTITLES_GAP } from './overVideo';
import { VideoScrubber, type VideoScrubberHandle } from './VideoScrubber';

/**
 * Height kept free above `bottomInset` for the scrubber. The caption and the rail start above it.
 */
const SCRUBBER_ROOM = 28;

interface Props {
  post: Post;
  file: PostFile;
  /** This is the page in view. */
  isCurrent: boolean;
  /** Its screen is in front. */
  isWatched: boolean;
  bottomInset: number;
  /** The member asked for the video alone. */
  isCleared: boolean;
  onLongPress: () => void;
  onEnded: () => void;
  /** Both are drawn over the video and under the scrubber. */
  caption: ReactNode;
  rail: ReactNode;
}

/** One video of the feed: a tap pauses it, the scrubber moves through it, and a connected TV takes it over. */
export function FeedPlayback({
  post,
  file,
  isCurrent,
  isWatched,
  bottomInset,
  isCleared,
  onLongPress,
  onEnded,
  caption,
  rail,
}: Props) {
  const strings = usePack(videoStrings);
  const player = useRef<VideoPlayerHandle>(null);
  const scrubber = useRef<VideoScrubberHandle>(null);
  // A ref, since progress comes many times during playback and state would redraw the whole page
  // each time.
  const position = useRef(0);
  const length = useRef(0);
  const [soundOn] = useSoundOn();
  const [speed] = useVideoSpeed();
  // Stays 0 until the scrubber may appear, which can be later than the moment `length` is known.
  const [duration, setDuration] = useState(0);
  const [isPaused, setPaused] = useState(false);
  const [isScrubbing, setScrubbing] = useState(false);
  // Kept here, so that the caption and the rail are not drawn again once it is known.
  const [captionHeight, setCaptionHeight] = useState(0);
  // With a `bottomInset` of 34 this is 62. Subtitles then sit 62 points up when the page is
  // cleared, and otherwise higher by the caption's height and the gap.
  const bottom = bottomInset + SCRUBBER_ROOM;
  // A pause does not outlast the page's time in view. Setting it while rendering lets React start
  // over before anything is drawn, and the condition is false on the next pass, so it cannot loop.
  if (isPaused && !isCurrent) setPaused(false);
  // Scrubbing is kept apart from `isPaused`, so a video that was paused before the drag is still
  // paused after it.
  const isPlaying = isCurrent && isWatched && !isPaused && !isScrubbing;

  // Only the page in view with its screen in front offers its video, so neighbouring pages do not
  // compete for the TV. The position is a function, which gives the time at the moment it is
  // called and not the one at the last render.
  const { casting } = useCastVideo(
    isCurrent && isWatched
      ? { kind: 'generic', url: file.url, title: post.createByUser?.username, poster: file.thumbnailUrl }
      : null,
    () => position.current,
  );

  useEffect(() => {
    // A page that leaves the view goes back to its start for the next visit. One that has not
    // played is at 0 and is spared the seek.
    if (!isCurrent && position.current > 0) player.current?.seek(0);
  }, [isCurrent]);

  // Later children lie over earlier ones. The player's own view lets touches through to the
  // `Pressable` under it, which is how a tap pauses. A video at least as wide as it is high is
  // fitted whole, so 1920 by 1080 gets 'contain', while an upright one or one of unknown size
  // fills the page. Subtitles are asked for only if this is the post's first video.
  return (
    <>
      <Pressable
        tapsGoOn
        accessibilityLabel={isPaused ? strings.play : strings.pause}
        onPress={() => setPaused(!isPaused)}
        onLongPress={onLongPress}
        style={StyleSheet.absoluteFill}
      />
      <BrandVideoPlayer
        ref={player}
        videoUrl={file.url}
        videoId={post.id}
        thumbnailUrl={file.thumbnailUrl}
        overlayUrl={file.branded ? undefined : file.overlayUrl}
        resizeMode={file.width && file.height && file.width >= file.height ? 'contain' : 'cover'}
        paused={!isPlaying || casting}
        muted={!soundOn}
        rate={speed}
        hideMuteButton
        subtitlesPostId={file === post.files[firstVideoIndex(post.files)] ? post.id : undefined}
        subtitlesBottom={bottom + (isCleared ? 0 : captionHeight + SUBTITLES_GAP)}
        subtitlesRightInset={SUBTITLES_END_INSET}
        onVideoLoad={({ durationSeconds }) => {
          length.current = durationSeconds;
          // A video that is not playing here may send no progress, so its scrubber has to come
          // with the load. One that plays waits for the first progress.
          if (!isPlaying || casting) setDuration(durationSeconds);
        }}
        onProgress={(seconds) => {
          position.current = seconds;
          // After the first time this sets the same number again, which React does not draw anew.
          setDuration(length.current);
          // Moves the scrubber directly through its handle. The handle is null until the scrubber
          // is mounted, hence the `?.`.
          scrubber.current?.setProgress(seconds);
        }}
        onEnded={onEnded}
        onStopped={() => setPaused(true)}
        style={styles.player}
      />
      {(isPaused || casting) && (
        <View style={styles.sign}>
          <Icon
            type="Ionicons"
            name={casting ? 'tv-outline' : 'play'}
            size={72}
            color={P.white}
            style={overVideo.ink}
          />
        </View>
      )}
      {!isCleared && (
        <>
          <Gradient
            colors={['transparent', 'rgba(0,0,0,0.7)']}
            style={[styles.shade, { height: bottom + captionHeight + SUBTITLES_GAP }]}
          />
          <View
            style={[styles.caption, { bottom }]}
            onLayout={({ nativeEvent }) => setCaptionHeight(nativeEvent.layout.height)}
          >
            {caption}
          </View>
          <View style={[styles.rail, { bottom }]}>{rail}</View>
        </>
      )}
      {/* Its gesture is set up once the video plays, so that it does not hold back the first picture. */}
      {duration > 0 && (
        <VideoScrubber
          ref={scrubber}
          duration={duration}
          bottomInset={bottomInset}
          onScrubStart={() => setScrubbing(true)}
          onScrubEnd={(seconds) => {
            // The seek goes first, so that playback goes on from the chosen place once scrubbing
            // ends.
            player.current?.seek(seconds);
            setScrubbing(false);
          }}
        />
      )}
    </>
  );
}

/**
 * `caption` ends 68 points from the side to leave the rail its column. `shade` and `sign` take no
 * touches, so a tap on them still reaches the video.
 */
const styles = StyleSheet.create({
  shade: { position: 'absolute', bottom: 0, width: '100%', pointerEvents: 'none' },
  caption: { position: 'absolute', start: 12, end: 68, pointerEvents: 'box-none' },
  rail: { position: 'absolute', end: 8, pointerEvents: 'box-none' },
  player: { height: '100%', aspectRatio: 'auto', pointerEvents: 'box-none' },
  sign: { position: 'absolute', top: '44%', alignSelf: 'center', opacity: 0.85, pointerEvents: 'none' },
});
