import { useRef } from 'react';

import { agreeToPrice } from '@/core/payment/agreeToPrice';
import { usePayment } from '@/core/payment/usePayment';
import { useSubmit } from '@/lib/useSubmit';

import { fetchMusicTrack } from './musicApi';
import type { MusicTrack } from './MusicTrack';
import { updateSavedTrack } from './savedTracks';
import { confirmUnlock, explainUnlockRefusal, unlockTrack } from './unlockTrack';

async function readNewest(listed: MusicTrack) {
  const newest = (await fetchMusicTrack(listed.id)) ?? listed;
  await updateSavedTrack(newest);
  return newest;
}

/** Hands a track on once the member may use it: a locked one is offered for its price first. */
export function useChooseTrack(track: MusicTrack | null | undefined, onChosen: (track: MusicTrack) => void) {
  const offered = useRef<MusicTrack>(null);
  const { pay, busy } = usePayment({
    what: ['track', track?.id],
    confirm: agreesToPrice,
    send: async () => offered.current && unlockTrack(offered.current),
    onDone: (unlocked) => unlocked && onChosen(unlocked),
    onRefused: explainUnlockRefusal,
  });

  function agreesToPrice(isStillHere: () => boolean) {
    // `look` has just read it.
    let isNewest = true;
    return agreeToPrice({
      isStillHere,
      async read() {
        if (offered.current && !isNewest) offered.current = await readNewest(offered.current);
        isNewest = false;
        if (offered.current?.locked) return String(offered.current.priceRavud);
        // Another phone has paid for it.
        if (offered.current) onChosen(offered.current);
        return undefined;
      },
      ask: async () => offered.current !== null && confirmUnlock(offered.current),
    });
  }

  // A saved track has the price of the day it was saved, and does not know who has paid for it.
  const look = useSubmit(readNewest, {
    isStep: true,
    onError: explainUnlockRefusal,
    onDone(newest) {
      offered.current = newest;
      if (newest.locked) pay();
      else onChosen(newest);
    },
  });

  function choose() {
    if (track?.locked) look.submit(track);
    else if (track) onChosen(track);
  }
  return { choose, unlocking: busy || look.busy };
}
