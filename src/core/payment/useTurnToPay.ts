import { useIsWatched } from '@/navigation/useIsWatched';
import { noteTurned } from '@/ui/basics/isStrayTap';

import { useOnCovered } from './useOnCovered';

/**
 * For a button that pays and comes where a top-up was offered once the price is covered: a tap in that instant does not pay.
 * Taps on a screen above count all the same.
 */
export function useTurnToPay(isShort: boolean | undefined) {
  const isWatched = useIsWatched();
  useOnCovered(isShort, () => isWatched && noteTurned());
}
