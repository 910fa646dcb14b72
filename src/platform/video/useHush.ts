import { useEffect, useEffectEvent, useRef } from 'react';

import { audioSessionGuard } from './audioSessionGuard';

interface Player {
  /** Whether it can be heard right now. */
  isHeard: () => boolean;
  pause: () => void;
  resume: () => void;
}

/**
 * Silences a film when a call opens over it, until the call is over. One that is begun during a call plays on. Answers
 * whether it is silenced.
 */
export function useHush(player: Player): () => boolean {
  const isHushed = useRef(false);

  const follow = useEffectEvent((isCallOpen: boolean) => {
    if (isCallOpen) {
      isHushed.current = player.isHeard();
      if (isHushed.current) player.pause();
    } else if (isHushed.current) {
      isHushed.current = false;
      player.resume();
    }
  });

  useEffect(() => audioSessionGuard.subscribe((isCallOpen) => follow(isCallOpen)), []);

  return () => isHushed.current;
}
