import type { Arrivals } from './createArrivals';
import type { LoadStatus } from './useKeyedSource';
import type { Load } from './useLoad';
import { useOnChange } from './useOnChange';
import { useStore } from './useStore';

interface Coming {
  /** On a slow line the list is read before the server has what was tapped just before. */
  mayLack: boolean;
  /** The load's, but never "ready" for an empty list that may lack something. */
  status: LoadStatus;
}

/** Loads a list again after each arrival, and when the member comes back to it. */
export function useArrivals(
  arrivals: Arrivals,
  {
    status,
    isBehind,
    askedAt = 0,
    reload,
  }: Pick<Load<unknown>, 'status' | 'isBehind' | 'askedAt' | 'reload'>,
  { isEmpty, isWatched }: { isEmpty: boolean; isWatched: boolean },
): Coming {
  const { sending, endedAt } = useStore(arrivals.state);
  // Also at the first look, where it was opened behind the app's lock.
  useOnChange(isWatched ? endedAt : undefined, () => isWatched && reload());
  const mayLack = sending.length > 0 || endedAt > askedAt;
  if (status !== 'ready' || !isEmpty || !mayLack) return { mayLack, status };
  return { mayLack, status: isBehind ? 'failed' : 'loading' };
}
