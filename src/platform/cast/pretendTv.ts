/*
 * Imitates a cast connection with two stores, one for the device and one for its progress.
 * Toggling asks first, then connects or disconnects. While connected, a clock of one second moves
 * the progress on, and sandbox events can stop the film or end the connection.
 */
import { createStore } from '@/lib/createStore';
import type { CastDevice, CastMedia, CastProgress } from '@/platform/cast/Cast';
import { confirmAlert } from '@/platform/confirmAlert';
import { onSandboxEvent } from '@/platform/sandbox/onSandboxEvent';
import { recordSandboxCall } from '@/platform/sandbox/recordSandboxCall';

/** A browser has no cast kit, so it connects to a TV that only tells the sandbox what it was given. */
export const pretendTv = createStore<CastDevice | null>(null);
export const castProgress = createStore<CastProgress>({});

/**
 * Replaced by each connection, so that `disconnect` can reach its clock and its subscription.
 */
let stopListening = () => {};

/** It plays by the clock, until the film's end or what the sandbox's control says. */
function connect(): CastDevice {
  let film: CastMedia | undefined;
  const clock = setInterval(() => {
    const { url, seconds = 0, isOver } = castProgress.get();
    if (url && !isOver) castProgress.set({ url, seconds: seconds + 1 });
    // Only a film of known length ends by the clock. `stop` forgets the film, so this happens
    // once.
    if (film?.streamDuration && seconds >= film.streamDuration) stop();
  }, 1000);
  function stop(seconds?: number) {
    film = undefined;
    // Without a time, the last known one stays.
    castProgress.update((last) => ({ ...last, seconds: seconds ?? last.seconds, isOver: true }));
  }
  const stopEvents = onSandboxEvent('tv', ({ seconds, isGone }) => {
    if (isGone) disconnect();
    else stop(seconds);
  });
  stopListening = () => {
    clearInterval(clock);
    stopEvents();
  };
  return {
    async play(media, startSeconds) {
      const isFilm = media.metadata.type === 'movie';
      // A clip does not interrupt a film, but a film replaces a film, and a clip a clip.
      if (film && !isFilm) return false;
      film = isFilm ? media : undefined;
      // Sets the whole value, which drops the `isOver` of what was shown before and lets the clock
      // count again.
      castProgress.set({ url: media.contentUrl, seconds: startSeconds });
      recordSandboxCall('cast', 'play', { media, startSeconds });
      return true;
    },
  };
}

function disconnect() {
  stopListening();
  pretendTv.set(null);
}

export async function togglePretendTv() {
  const isConnected = pretendTv.get() !== null;
  const confirmed = await confirmAlert({
    title: 'Living room TV',
    cancelText: 'Cancel',
    confirmText: isConnected ? 'Stop casting' : 'Connect',
  });
  if (!confirmed) return;
  if (isConnected) disconnect();
  else pretendTv.set(connect());
}
