import { createAccountStore } from '@/lib/createAccountStore';

import type { MusicTrack } from './MusicTrack';

/** The track on its way from the sound page to the composer. */
const slot = createAccountStore<MusicTrack | null>(() => null);

export const setPendingSound = (track: MusicTrack) => slot.set(track);

/** @public For a screen that shows the waiting sound without taking it. */
export const peekPendingSound = slot.get;

export function takePendingSound(): MusicTrack | null {
  const pending = slot.get();
  slot.set(null);
  return pending;
}
