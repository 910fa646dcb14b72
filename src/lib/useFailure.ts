import { use, useEffect, useEffectEvent } from 'react';

import { FailedLoads } from './failedLoads';

/**
 * Has a look-up repeated for as long as its store holds why it failed. `useLoad` and the other loads do so by themselves.
 * `isTold`: the screen speaks of it, and the member can ask again.
 */
export function useFailure(error: unknown, repeat: () => unknown, isTold = true) {
  const onFailure = use(FailedLoads);
  const again = useEffectEvent(repeat);
  useEffect(
    () => (error === undefined ? undefined : onFailure(error, () => again(), isTold)),
    [error, isTold, onFailure],
  );
}
