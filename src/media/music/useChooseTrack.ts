import { usePayment } from '@/core/payment/usePayment';

import type { MusicTrack } from './MusicTrack';
import { confirmUnlock, explainUnlockRefusal, unlockTrack } from './unlockTrack';

/** Hands a track on once the member may use it: a locked one is offered for its price first. */
export function useChooseTrack(track: MusicTrack | null | undefined, onChosen: (track: MusicTrack) => void) {
  const { pay, busy } = usePayment({
    what: ['track', track?.id],
    confirm: async () => Boolean(track && (await confirmUnlock(track))),
    send: async () => track && unlockTrack(track),
    onDone: (unlocked) => unlocked && onChosen(unlocked),
    onRefused: explainUnlockRefusal,
  });

  function choose() {
    if (track?.locked) pay();
    else if (track) onChosen(track);
  }
  return { choose, unlocking: busy };
}
