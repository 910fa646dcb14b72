import type { Unsubscribe } from '@/lib/createEmitter';

type Performer = (action: () => void) => void;

let performer: Performer | undefined;

/** Runs a switch between buyer and seller mode behind a full-screen cover, or at once when none is mounted. */
export function flipMode(action: () => void) {
  if (performer) performer(action);
  else action();
}

export function registerFlipPerformer(next: Performer): Unsubscribe {
  performer = next;
  return () => {
    if (performer === next) performer = undefined;
  };
}
