import { useEffect, useRef } from 'react';

import { useTimeout } from './useTimeout';

/** Calls `callback` once `dependencies` have stopped changing for `delayMs`; never for their first values. */
export function useDebounce(callback: () => void, delayMs: number, dependencies: readonly unknown[]): void {
  const { reset, clear } = useTimeout(callback, delayMs);
  const previous = useRef(dependencies);

  useEffect(() => clear(), [clear]);

  useEffect(() => {
    if (dependencies.some((value, index) => !Object.is(value, previous.current[index]))) reset();
    previous.current = dependencies;
  });
}
