import { useCallback, useEffect, useRef } from 'react';

/** Calls the latest `callback` once, `delayMs` after the mount, a change of the delay or a `reset`. */
export function useTimeout(callback: () => void, delayMs: number) {
  const latest = useRef(callback);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    latest.current = callback;
  });

  // Memoised by hand: a new `reset` restarts the timer.
  const clear = useCallback(() => clearTimeout(timer.current), []);
  const reset = useCallback(() => {
    clear();
    timer.current = setTimeout(() => latest.current(), delayMs);
  }, [clear, delayMs]);

  useEffect(() => {
    reset();
    return clear;
  }, [reset, clear]);

  return { reset, clear };
}
