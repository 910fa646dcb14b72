/*
 * Plays sounds through an audio element of the page, one for each player. The element's events are
 * turned into status reports, with seconds becoming milliseconds, until the player is released.
 * Earpiece and silent-mode wishes resolve without effect.
 */
import { Asset } from 'expo-asset';

import type { AudioPlayback } from '@/platform/audio/audioPlayback';
import { playIfAllowed } from '@/platform/browser/mediaElements';
import { files } from '@/platform/files';

const STATUS_EVENTS = ['durationchange', 'timeupdate', 'playing', 'pause', 'waiting'];

export const audioPlayback: AudioPlayback = {
  createPlayer(source, { loop = false, volume = 1, onStatus, onEnd, onError } = {}) {
    const audio = new Audio(typeof source === 'string' ? files.toUri(source) : Asset.fromModule(source).uri);
    Object.assign(audio, { loop, volume });

    const listeners = new AbortController();
    // One signal ties all listeners together, so a single abort removes them.
    const listen = (event: string, listener: () => void) =>
      audio.addEventListener(event, listener, { signal: listeners.signal });
    // The duration is NaN before the metadata loads and infinite for a live stream; both are
    // reported as 0.
    const reportStatus = () =>
      onStatus?.({
        positionMs: audio.currentTime * 1000,
        durationMs: Number.isFinite(audio.duration) ? audio.duration * 1000 : 0,
        isPlaying: !audio.paused,
        isBuffering: audio.readyState < audio.HAVE_CURRENT_DATA,
      });
    for (const event of STATUS_EVENTS) listen(event, reportStatus);
    // A looping element never fires `ended`, so `loop` needs no check here.
    listen('ended', () => onEnd?.());
    listen('error', () => onError?.(new Error(audio.error?.message)));

    return {
      // A browser may refuse sound before the user has touched the page, which is reported as an
      // error.
      play: () => playIfAllowed(audio, () => onError?.(new Error('The browser refused to play sound'))),
      pause: () => audio.pause(),
      async seek(positionMs) {
        audio.currentTime = positionMs / 1000;
      },
      setRate(rate) {
        audio.playbackRate = rate;
      },
      setVolume(next) {
        audio.volume = next;
      },
      release() {
        // Comes first, so that the pause below sends no last status to a creator that has let go.
        listeners.abort();
        audio.pause();
        audio.removeAttribute('src');
      },
    };
  },

  // A browser has no earpiece.
  setEarpiece: () => Promise.resolve(),

  // The system mixes what browsers play.
  setModest: () => Promise.resolve(),
};
