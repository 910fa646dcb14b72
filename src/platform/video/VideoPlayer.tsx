import { noop } from 'es-toolkit';
import { useEventListener } from 'expo';
import { useVideoPlayer, type VideoPlayer as NativePlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';

import { useAttempts } from '@/lib/useAttempts';
import { useStore } from '@/lib/useStore';
import { appState, whenActive } from '@/platform/appState';
import { earphones } from '@/platform/earphones';
import { files } from '@/platform/files';
import { areAlertsHeld, showOnceSeen } from '@/platform/heldAlerts';
import { audioSessionGuard } from '@/platform/video/audioSessionGuard';
import { filmWatched } from '@/platform/video/filmWatched';
import { useHush } from '@/platform/video/useHush';
import { DEFAULT_PROGRESS_INTERVAL_MS, type VideoPlayerProps } from '@/platform/video/VideoPlayerProps';

const BUFFER_SECONDS = { preferredForwardBufferDuration: 8, minBufferForPlayback: 0.8 };
const SHORT_BUFFER_SECONDS = { preferredForwardBufferDuration: 3, minBufferForPlayback: 2.5 };
const FULL_SCREEN_INTERVAL_SECONDS = 5;

/** The native player is steered by assigning to its properties. */
function configure(player: NativePlayer, settings: Partial<NativePlayer>) {
  Object.assign(player, settings);
}

export function VideoPlayer({
  uri,
  uncached = false,
  ref,
  style,
  contentFit = 'cover',
  paused = false,
  muted = false,
  loop = false,
  rate = 1,
  volume = 1,
  controls = false,
  mixWithOthers = false,
  shortBuffer = false,
  progressIntervalMs = DEFAULT_PROGRESS_INTERVAL_MS,
  onLoadStart,
  onLoad,
  onFirstFrame,
  onBuffering,
  onProgress,
  onEnd,
  onStopped,
  onError,
}: VideoPlayerProps) {
  const source = { uri: files.toUri(uri), useCaching: uri.startsWith('http') && !uncached };
  const player = useVideoPlayer(source, (created) =>
    configure(created, {
      bufferOptions: shortBuffer ? SHORT_BUFFER_SECONDS : BUFFER_SECONDS,
      // It would keep the display on before it has played.
      keepScreenOnWhilePlaying: false,
      // Voices would otherwise rise with the speed.
      preservesPitch: true,
    }),
  );
  const isFullScreen = useRef(false);
  /** The earphones were pulled out, and nobody has chosen since how it is to go on. */
  const isCutOff = useRef(false);
  const isGuarded = useStore(audioSessionGuard);
  const audioMixingMode = mixWithOthers || isGuarded ? 'mixWithOthers' : 'auto';
  const timeUpdateEventInterval = onProgress ? progressIntervalMs / 1000 : 0;

  useEffect(() => {
    configure(player, { loop, volume, muted, playbackRate: rate, audioMixingMode, timeUpdateEventInterval });
  }, [player, loop, volume, muted, rate, audioMixingMode, timeUpdateEventInterval]);

  // Whoever the app lock asks is to hear nothing yet, and a TV that stops while the app is in a pocket starts nothing there.
  useEffect(() => {
    if (paused) return player.pause();
    let isWanted = true;
    function start() {
      if (!isWanted) return;
      if (appState.current() === 'active') player.play();
      else void whenActive().then(() => showOnceSeen(start));
    }
    showOnceSeen(start);
    return () => {
      isWanted = false;
    };
  }, [player, paused]);

  /** Behind other apps, or the app lock, nobody would see where the sound comes from. */
  const maySound = () => !isCutOff.current && !areAlertsHeld.get() && appState.current() === 'active';

  const { isHushed, noteBegun } = useHush({
    muted,
    paused,
    controls,
    isHeard: () => player.playing && !muted,
    pause: () => player.pause(),
    resume: () => maySound() && player.play(),
  });

  // The phone stops every film as the app leaves the front, and starts none again. One with controls is the member's.
  const playOn = useEffectEvent(() => {
    if (!paused && !controls && maySound() && !isHushed()) player.play();
  });
  useEffect(() => appState.subscribe((status) => status === 'active' && playOn()), []);
  // The app lock hears of the return first. After a call it comes while the app is in front.
  useEffect(() => areAlertsHeld.subscribe((isLocked) => (isLocked ? player.pause() : playOn())), [player]);
  useEffect(() => {
    isCutOff.current = false;
    playOn();
  }, [paused, muted]);

  const stopAloud = useEffectEvent(() => {
    if (!player.playing || muted) return;
    isCutOff.current = true;
    player.pause();
    onStopped?.();
  });
  useEffect(() => earphones.onUnplugged(() => stopAloud()), []);

  const { attempt, isMissing, noteLoaded, noteFailed } = useAttempts(uri);
  /** How far it had come when it failed. */
  const reached = useRef(0);
  const loadAgain = useEffectEvent(() => {
    // The player's status tells what came of it.
    player.replaceAsync(source).catch(noop);
  });
  useEffect(() => {
    if (attempt > 0) loadAgain();
  }, [attempt]);

  const reportLoadStart = useEffectEvent(() => onLoadStart?.());
  useEffect(() => {
    reportLoadStart();
  }, [player]);

  useEventListener(player, 'sourceLoad', ({ duration, availableVideoTracks: [track] }) => {
    const { width = 0, height = 0 } = track?.size ?? {};
    if (isMissing && reached.current > 0) configure(player, { currentTime: reached.current });
    noteLoaded();
    onLoad?.({ durationSeconds: duration, ratio: width / height || undefined });
  });
  useEventListener(player, 'statusChange', ({ status, error }) => {
    onBuffering?.(status === 'loading');
    if (status !== 'error') return;
    noteFailed(error?.message);
    if (isMissing) return;
    reached.current = player.currentTime;
    onError?.(new Error(error?.message));
  });
  // A silent loop among many plays on for nobody, and the display may turn off.
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    configure(player, { keepScreenOnWhilePlaying: isPlaying && !(loop && muted && shortBuffer) });
    if (isPlaying) noteBegun();
  });
  useEventListener(player, 'timeUpdate', ({ currentTime }) => {
    if (isFullScreen.current && player.playing) filmWatched.emit();
    onProgress?.(currentTime);
  });
  useEventListener(player, 'playToEnd', () => onEnd?.());

  useImperativeHandle(ref, () => ({
    play: () => player.play(),
    pause: () => player.pause(),
    seek: (seconds) => configure(player, { currentTime: seconds }),
  }));

  function setFullScreen(isOn: boolean) {
    isFullScreen.current = isOn;
    const interval = timeUpdateEventInterval || (isOn ? FULL_SCREEN_INTERVAL_SECONDS : 0);
    configure(player, { timeUpdateEventInterval: interval });
  }

  // A surface view ignores rounded corners, fades and the order of overlapping players.
  return (
    <VideoView
      player={player}
      style={style}
      contentFit={contentFit}
      nativeControls={controls}
      surfaceType="textureView"
      onFirstFrameRender={onFirstFrame}
      onFullscreenEnter={() => setFullScreen(true)}
      onFullscreenExit={() => setFullScreen(false)}
    />
  );
}
