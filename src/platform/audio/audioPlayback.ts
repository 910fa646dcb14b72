import { isEqual } from 'es-toolkit';
import { type AudioMode, createAudioPlayer, setAudioModeAsync } from 'expo-audio';

import { appState } from '@/platform/appState';
import { files } from '@/platform/files';
import { showOnceSeen } from '@/platform/heldAlerts';
import { openCall } from '@/platform/phoneSensors';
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
  /** The music of other apps waits while it plays. Every other sound mixes with theirs. */
  isAlone?: boolean;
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
  /** While on, a phone on silent plays none of the app's sounds. */
  setModest(on: boolean): Promise<void>;
}

const STATUS_INTERVAL_MS = 100;

const wishes = { isAtEar: false, isModest: false };
/** The players that sound alone. */
const soloists = new Set<object>();
let applied: Partial<AudioMode> | undefined;

/** Every change sends a call to the loudspeaker. Held to the ear, the phone sounds as in one of an app's. */
function isOnAnotherLine() {
  const call = openCall();
  return call === 'line' || (call === 'app' && !applied?.shouldRouteThroughEarpiece);
}

async function applyMode() {
  if (isOnAnotherLine()) return;
  // Whatever is left out is off.
  const mode: Partial<AudioMode> = {
    playsInSilentMode: !wishes.isModest,
    shouldRouteThroughEarpiece: wishes.isAtEar,
    interruptionMode: soloists.size > 0 ? 'doNotMix' : 'mixWithOthers',
    shouldPlayInBackground: false,
    allowsBackgroundRecording: false,
  };
  if (isEqual(mode, applied)) return;
  applied = mode;
  await setAudioModeAsync(mode);
}

/** Each change ends the way a call sounds, so it waits until none is open. */
const applyAfterCall = async () => {
  if (!audioSessionGuard.get()) await applyMode();
};
const followWishes = () => void applyAfterCall().catch(console.warn);
// Until it is told otherwise, the phone stops the music of other apps for every sound.
followWishes();
audioSessionGuard.subscribe(followWishes);
appState.subscribe(followWishes);

export const audioPlayback: AudioPlayback = {
  createPlayer(source, { loop = false, volume = 1, isAlone = false, onStatus, onEnd, onError } = {}) {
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

    const setAlone = (isPlaying: boolean) => {
      if (isPlaying && isAlone) soloists.add(player);
      else if (!soloists.delete(player)) return;
      followWishes();
    };

    let isWanted = false;

    return {
      play() {
        isWanted = true;
        // Whoever the app lock asks is to hear nothing yet.
        showOnceSeen(() => {
          if (!isWanted) return;
          setAlone(true);
          followWishes();
          player.play();
        });
      },
      pause() {
        isWanted = false;
        player.pause();
        setAlone(false);
      },
      seek: (positionMs) => player.seekTo(positionMs / 1000),
      setRate: (rate) => player.setPlaybackRate(rate),
      setVolume(next) {
        player.volume = next;
      },
      release() {
        isWanted = false;
        subscription.remove();
        player.remove();
        player.release();
        setAlone(false);
      },
    };
  },

  async setEarpiece(on) {
    wishes.isAtEar = on;
    await applyAfterCall();
  },

  async setModest(on) {
    wishes.isModest = on;
    await applyMode();
  },
};
