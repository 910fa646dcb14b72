import { useState } from 'react';

import { useSubmit } from '@/lib/useSubmit';

import type { MusicTrack } from './MusicTrack';
import { confirmUnlock, unlockTrack } from './unlockTrack';

/** Hands a track on once the member may use it: a locked one is offered for its price first. */
export function useChooseTrack(onChosen: (track: MusicTrack) => void) {
  const [unlockingId, setUnlockingId] = useState<number>();

  const { submit } = useSubmit(async (track: MusicTrack) => {
    if (!track.locked) return onChosen(track);
    if (!(await confirmUnlock(track))) return;
    setUnlockingId(track.id);
    const unlocked = await unlockTrack(track);
    setUnlockingId(undefined);
    if (unlocked) onChosen(unlocked);
  });

  return { choose: submit, unlockingId };
}
