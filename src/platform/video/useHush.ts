import { useEffect, useEffectEvent, useRef } from 'react';

import { onHush } from './audioSessionGuard';

interface Player {
  /** Whether it can be heard right now. */
  isHeard: () => boolean;
  pause: () => void;
  resume: () => void;
}

/**
 * Silences a film when a call opens over it or the member records a voice message, until that is over. One that is begun
 * meanwhile plays on. Answers whether it is silenced.
 */
export function useHush(player: Player): () => boolean {
  const isHushed = useRef(false);

  const follow = useEffectEvent((isWanted: boolean) => {
    if (isWanted) {
      if (!player.isHeard()) return;
      isHushed.current = true;
      player.pause();
    } else if (isHushed.current) {
      isHushed.current = false;
      player.resume();
    }
  });

  useEffect(() => onHush((isWanted) => follow(isWanted)), []);

  return () => isHushed.current;
}
