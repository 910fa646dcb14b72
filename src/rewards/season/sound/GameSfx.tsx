import { useEffect } from 'react';

import { appState } from '@/platform/appState';
import { playOnce } from '@/platform/audio/playOnce';

const SOUNDS = {
  tick: { source: require('@/assets/sounds/cg_tick.wav') as number, volume: 0.6 },
  break: { source: require('@/assets/sounds/cg_break.wav') as number, volume: 0.6 },
  win: { source: require('@/assets/sounds/cg_win.wav') as number, volume: 0.8 },
};
const LIMIT_MS = 2000;

/** The last sound asked for. A new number plays the same one again. */
export interface GameSound {
  name: keyof typeof SOUNDS;
  seq: number;
}

/** A new sound cuts off the one before. */
export function GameSfx({ trigger, enabled }: { trigger: GameSound | null; enabled: boolean }) {
  useEffect(() => {
    if (!trigger || !enabled || appState.current() !== 'active') return undefined;
    const { source, volume } = SOUNDS[trigger.name];
    return playOnce(source, { volume, limitMs: LIMIT_MS });
  }, [trigger, enabled]);
  return null;
}
