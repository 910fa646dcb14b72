import { useEffect } from 'react';

import { appState } from '@/platform/appState';
import { audioPlayback } from '@/platform/audio/audioPlayback';

const SOUNDS = {
  tick: { source: require('@/assets/sounds/cg_tick.wav') as number, volume: 0.6 },
  break: { source: require('@/assets/sounds/cg_break.wav') as number, volume: 0.6 },
  win: { source: require('@/assets/sounds/cg_win.wav') as number, volume: 0.8 },
};
const MAX_DURATION_MS = 2000;

/** The last sound asked for. A new number plays the same one again. */
export interface GameSound {
  name: keyof typeof SOUNDS;
  seq: number;
}

/** Answers the function that stops it. */
function playSound(name: GameSound['name']): () => void {
  const { source, volume } = SOUNDS[name];
  let isOver = false;
  const timer = setTimeout(stop, MAX_DURATION_MS);
  const player = audioPlayback.createPlayer(source, { volume, onEnd: stop, onError: stop });

  function stop() {
    clearTimeout(timer);
    if (!isOver) player.release();
    isOver = true;
  }

  player.play();
  return stop;
}

/** A new sound cuts off the one before. */
export function GameSfx({ trigger, enabled }: { trigger: GameSound | null; enabled: boolean }) {
  useEffect(
    () => (trigger && enabled && appState.current() === 'active' ? playSound(trigger.name) : undefined),
    [trigger, enabled],
  );
  return null;
}
