import { useEffect } from 'react';

import { appState } from '@/platform/appState';
import { audioPlayback } from '@/platform/audio/audioPlayback';

const SOUND: number = require('@/assets/sounds/typing.wav');
const VOLUME = 0.9;
const MAX_DURATION_MS = 1500;

/** Answers the function that stops it. */
function playSound(): () => void {
  let isOver = false;
  const timer = setTimeout(stop, MAX_DURATION_MS);
  const player = audioPlayback.createPlayer(SOUND, { volume: VOLUME, onEnd: stop, onError: stop });

  function stop() {
    clearTimeout(timer);
    if (!isOver) player.release();
    isOver = true;
  }

  player.play();
  return stop;
}

/** Plays once for each new `playKey`, while the app is in front. */
export function TypingSound({ playKey }: { playKey?: string | number }) {
  useEffect(() => (playKey && appState.current() === 'active' ? playSound() : undefined), [playKey]);
  return null;
}
