import { minuteClock } from '@/lib/minuteClock';
import { useLastPresent } from '@/lib/useLastPresent';
import { useStore } from '@/lib/useStore';

import { etaClock } from './format/travel';

/**
 * The time of day at which something comes: "14:05". It moves on for as long as the server names the same minutes, but not
 * while the last look failed, when nobody knows of a delay.
 */
export function useArrival(minutes = 0, isBehind = false): string {
  const now = useStore(minuteClock);
  const heardAt = useLastPresent(isBehind ? undefined : now) ?? now;
  return etaClock(minutes, heardAt);
}
