import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';

import { files } from '@/platform/files';
import { audioSessionGuard } from '@/platform/video/audioSessionGuard';

/** An address, or a sound bundled with the app. */
export type SoundSource = string | number;

export interface PlaybackStatus {
  positionMs: number;
  /** 0 until it is known. */
  durationMs: number;
  isPlaying: boolean;
  isBuffering: boolean;
}

export interface PlaybackOptions {
  loop?: boolean;
  /** From 0 to 1. */
  volume?: number;
  onStatus?: (status: PlaybackStatus) => void;
  onEnd?: () => void;
  onError?: (error: Error) => void;
}

export interface AudioPlayer {
  play(): void;
  pause(): void;
  seek(positionMs: number): Promise<void>;
  setRate(rate: number): void;
  setVolume(volume: number): void;
  /** Stops for good. The player must not be used afterwards. */
  release(): void;
}

export interface AudioPlayback {
  /** A paused player, which its creator must release. */
  createPlayer(source: SoundSource, options?: PlaybackOptions): AudioPlayer;
  /** Sends all playback to the earpiece, or back to the speaker. */
  setEarpiece(on: boolean): Promise<void>;
  /** While on, the app's sounds mix with those of other apps, and a phone on silent plays none. */
  setModest(on: boolean): Promise<void>;
}

const STATUS_INTERVAL_MS = 100;

let isAtEar = false;
// A call that came while the phone was at the ear has kept the speaker from getting its sound back.
audioSessionGuard.subscribe((isCallOpen) => {
  if (!isCallOpen) audioPlayback.setEarpiece(false).catch(console.warn);
});

export const audioPlayback: AudioPlayback = {
  createPlayer(source, { loop = false, volume = 1, onStatus, onEnd, onError } = {}) {
    const player = createAudioPlayer(typeof source === 'string' ? files.toUri(source) : source, {
      updateInterval: STATUS_INTERVAL_MS,
    });
    player.loop = loop;
    player.volume = volume;
    const subscription = player.addListener('playbackStatusUpdate', (status) => {
      if (status.error) return onError?.(new Error(status.error));
      onStatus?.({
        positionMs: status.currentTime * 1000,
        durationMs: status.duration * 1000 || 0,
        isPlaying: status.playing,
        isBuffering: status.isBuffering,
      });
      if (status.didJustFinish && !loop) onEnd?.();
    });

    return {
      play: () => player.play(),
      pause: () => player.pause(),
      seek: (positionMs) => player.seekTo(positionMs / 1000),
      setRate: (rate) => player.setPlaybackRate(rate),
      setVolume(next) {
        player.volume = next;
      },
      release() {
        subscription.remove();
        player.remove();
        player.release();
      },
    };
  },

  async setEarpiece(on) {
    // Each change ends the way a call sounds, so during one the route is the call's.
    if (on === isAtEar || audioSessionGuard.get()) return;
    isAtEar = on;
    await setAudioModeAsync({
      shouldRouteThroughEarpiece: on,
      // Left out, it is off.
      playsInSilentMode: true,
      interruptionMode: 'mixWithOthers',
    });
  },

  setModest: (on) =>
    setAudioModeAsync({ playsInSilentMode: !on, interruptionMode: on ? 'mixWithOthers' : 'doNotMix' }),
};
