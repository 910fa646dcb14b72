/*
 * Plays one video file in a loop across its parent, with a still picture in front until the first
 * frame arrives. Sound and speed come from preferences held outside, so the sound button changes
 * that setting and not a flag of this video. Local playback stops while the caller pauses it,
 * while the video is being cast or while the app is not in front.
 */
import { useRef, useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useVideoSpeed } from '@/media/video/playbackPrefs';
import { CastControls } from '@/media/video/player/CastControls';
import { useCastVideo } from '@/media/video/player/useCastVideo';
import { toggleSound, useSoundOn } from '@/media/video/soundPref';
import { videoStrings } from '@/media/video/videoStrings';
import { useAppState } from '@/platform/appState';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import type { PostFile } from '@/social/post/PostFile';
import { IconButton } from '@/ui/buttons/IconButton';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet } from '@/ui/primitives';

interface Props {
  file: PostFile;
  paused: boolean;
  castTitle?: string;
  castSubtitle?: string;
}

/** A looping video that moves to the TV while one is connected. */
export function VideoComponent({ file: { url, thumbnailUrl }, paused, castTitle, castSubtitle }: Props) {
  const strings = usePack(videoStrings);
  const [soundOn] = useSoundOn();
  const [speed] = useVideoSpeed();
  const isInFront = useAppState() === 'active';
  // Goes back to false on an error, so the thumbnail covers a player that has nothing to show.
  const [hasFrame, setHasFrame] = useState(false);
  // A ref and not state, because progress reports would otherwise redraw the component each time
  // although nothing drawn depends on them.
  const seconds = useRef(0);
  // A paused video offers null and so nothing to cast. Sending the app to the background does not
  // withdraw the offer, as isInFront affects local playback alone. The position is passed as a
  // function so that it is read when needed and not fixed at render.
  const { casting } = useCastVideo(
    paused ? null : { url, title: castTitle, subtitle: castSubtitle, poster: thumbnailUrl, kind: 'generic' },
    () => seconds.current,
  );

  return (
    <>
      <VideoPlayer
        key={url}
        uri={url}
        loop
        mixWithOthers
        contentFit="fill"
        muted={!soundOn}
        rate={speed}
        paused={paused || casting || !isInFront}
        onProgress={(now) => (seconds.current = now)}
        onFirstFrame={() => setHasFrame(true)}
        onError={() => setHasFrame(false)}
        style={StyleSheet.absoluteFill}
      />
      {!hasFrame && <UIImage source={{ uri: thumbnailUrl }} style={StyleSheet.absoluteFill} />}
      <CastControls size={28} style={styles.cast} />
      <IconButton
        variant="overMedia"
        size={18}
        icon={soundOn ? 'volume-2' : 'volume-x'}
        label={soundOn ? strings.soundOff : strings.soundOn}
        onPress={() => toggleSound()}
        style={styles.sound}
      />
    </>
  );
}

const styles = StyleSheet.create({
  cast: { position: 'absolute', top: 10, end: 10 },
  sound: { position: 'absolute', bottom: 10, end: 10 },
});
