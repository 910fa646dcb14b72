import { use, useEffect } from 'react';

import type { Emitter } from './createEmitter';
import { FailedLoads } from './failedLoads';

export interface Untold {
  error: unknown;
  /** The same function each time. */
  repeat: () => unknown;
  isTold?: boolean;
}

/** Has the look-ups of a store repeated too, where it tells of each that failed. */
export function useUntold(failures: Pick<Emitter<Untold>, 'subscribe'>) {
  const onFailure = use(FailedLoads);
  useEffect(
    () => failures.subscribe(({ error, repeat, isTold }) => void onFailure(error, repeat, isTold)),
    [failures, onFailure],
  );
}
