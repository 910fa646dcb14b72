/*
 * Keeps the choice of game sound as a stored flag and lets components read and flip it.
 */
import { createStoredFlag } from '@/core/storage/createStoredFlag';
import { useStore } from '@/lib/useStore';

const preference = createStoredFlag('cg_sound', true);

export const setGameSound = preference.set;

export function useGameSoundPref() {
  const on = useStore(preference);
  return { on, toggle: () => setGameSound(!on) };
}
