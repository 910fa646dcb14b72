import { use, useEffect } from 'react';

import type { Emitter } from './createEmitter';
import { UntoldFailures } from './untoldFailures';

export interface Untold {
  error: unknown;
  /** The same function each time. */
  repeat: () => unknown;
}

/** Has the look-ups of a store repeated too, where it tells of each that failed. */
export function useUntold(failures: Pick<Emitter<Untold>, 'subscribe'>) {
  const onUntold = use(UntoldFailures);
  useEffect(
    () => failures.subscribe(({ error, repeat }) => void onUntold(error, repeat)),
    [failures, onUntold],
  );
}
