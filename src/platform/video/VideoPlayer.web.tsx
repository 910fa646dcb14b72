/*
 * Plays a video through the browser's own video element and passes its events on as the callbacks
 * of the props. Apart from the element's own controls, playing starts through `play`, whether an
 * effect, the handle, `useHush` or a new attempt asks for it. `onPlay` then sets `isPlaying`,
 * which starts the progress timer, and tells `useHush`. After a failure `reached` keeps the
 * position, a rise of `attempt` loads the source again, and the metadata handler goes back to that
 * position.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';

import { useAttempts } from '@/lib/useAttempts';
import { playIfAllowed } from '@/platform/browser/mediaElements';
import { files } from '@/platform/files';
import { useHush } from '@/platform/video/useHush';
import { DEFAULT_PROGRESS_INTERVAL_MS, type VideoPlayerProps } from '@/platform/video/VideoPlayerProps';

/** Where the browser refuses sound before the first tap, the picture plays without it. */
function play(video: HTMLVideoElement | null) {
  if (!video) return;
  playIfAllowed(video, () => {
    video.muted = true;
    playIfAllowed(video);
  });
}

export function VideoPlayer({
  uri,
  ref,
  style,
  contentFit = 'cover',
  paused = false,
  muted = false,
  loop = false,
  rate = 1,
  volume = 1,
  controls = false,
  progressIntervalMs = DEFAULT_PROGRESS_INTERVAL_MS,
  onLoadStart,
  onLoad,
  onFirstFrame,
  onBuffering,
  onProgress,
  onEnd,
  onError,
}: VideoPlayerProps) {
  const videoRef = useRef<HTMLVideoElement>(null);
  const [isPlaying, setPlaying] = useState(false);
  const src = files.toUri(uri);
  const reportsProgress = onProgress !== undefined && isPlaying;

  useEffect(() => {
    // Loading sets the rate back to the default one, so both are set, or a new source or attempt
    // would play at 1.
    if (videoRef.current)
      Object.assign(videoRef.current, { volume, playbackRate: rate, defaultPlaybackRate: rate });
  }, [volume, rate]);

  useEffect(() => {
    // A new `src` leaves the element paused, so it has to be started again although `paused` has
    // not changed.
    if (paused) videoRef.current?.pause();
    else play(videoRef.current);
  }, [paused, src]);

  const { noteBegun } = useHush({
    muted,
    paused,
    controls,
    isHeard: () => videoRef.current?.paused === false && !muted,
    pause: () => videoRef.current?.pause(),
    resume: () => play(videoRef.current),
  });

  const { attempt, isMissing, noteLoaded, noteFailed } = useAttempts(uri);
  /** How far it had come when it failed. */
  const reached = useRef(0);
  const loadAgain = useEffectEvent(() => {
    const video = videoRef.current;
    if (!video) return;
    // One that has failed before it began refuses to play, and so reads as paused.
    const isToPlay = !video.paused || (!paused && reached.current === 0);
    // `load()` pauses the element, so `isToPlay` has to be read before it.
    video.load();
    if (isToPlay) play(video);
  });
  useEffect(() => {
    if (attempt > 0) loadAgain();
  }, [attempt]);

  const reportProgress = useEffectEvent(() => {
    // A tick can come after the element has paused but before `isPlaying` has stopped the timer.
    if (videoRef.current?.paused === false) onProgress?.(videoRef.current.currentTime);
  });
  useEffect(() => {
    if (!reportsProgress) return undefined;
    const timer = setInterval(() => reportProgress(), progressIntervalMs);
    return () => clearInterval(timer);
  }, [reportsProgress, progressIntervalMs]);

  useImperativeHandle(ref, () => ({
    play: () => play(videoRef.current),
    pause: () => videoRef.current?.pause(),
    seek(seconds) {
      if (videoRef.current) videoRef.current.currentTime = seconds;
    },
  }));

  return (
    <View style={style}>
      <video
        ref={videoRef}
        src={src}
        muted={muted}
        controls={controls}
        playsInline
        style={{
          position: 'absolute',
          width: '100%',
          height: '100%',
          objectFit: contentFit,
          borderRadius: 'inherit',
        }}
        onLoadStart={() => onLoadStart?.()}
        onLoadedMetadata={({ currentTarget }) => {
          const { duration, videoWidth, videoHeight } = currentTarget;
          // A new load begins at 0. A film that failed at 42 seconds has 42 in `reached` and goes
          // on from there.
          if (isMissing) currentTarget.currentTime = reached.current;
          noteLoaded();
          // Without a picture both sizes are 0, and 0 / 0 is NaN, which becomes undefined.
          onLoad?.({ durationSeconds: duration, ratio: videoWidth / videoHeight || undefined });
        }}
        onLoadedData={() => onFirstFrame?.()}
        onPlay={() => {
          setPlaying(true);
          noteBegun();
        }}
        onPause={() => setPlaying(false)}
        onWaiting={() => onBuffering?.(true)}
        onCanPlay={() => onBuffering?.(false)}
        onEnded={({ currentTarget }) => {
          // The element's own loop would never report an end.
          if (loop) play(currentTarget);
          // An ended element starts over when played, so a loop needs no seek.
          onEnd?.();
        }}
        onError={({ currentTarget }) => {
          noteFailed(currentTarget.error?.message);
          // Further failures while it is missing are not reported, and must not overwrite
          // `reached` with the position of a load that never got going.
          if (isMissing) return;
          reached.current = currentTarget.currentTime;
          onError?.(new Error(currentTarget.error?.message));
        }}
      />
    </View>
  );
}
