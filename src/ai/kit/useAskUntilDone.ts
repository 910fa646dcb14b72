import { useEffect, useEffectEvent } from 'react';

import { useIsWatched } from '@/navigation/useIsWatched';

/**
 * Calls `load` each time the screen comes into view, also from another app, or `key` changes, and again `pauseMs` after each call that
 * answered true. Calls never overlap: one that is overtaken has its signal aborted.
 */
export function useAskUntilDone(
  load: (signal: AbortSignal) => Promise<boolean>,
  pauseMs: number,
  key?: unknown,
) {
  const isWatched = useIsWatched();
  const ask = useEffectEvent(load);

  useEffect(() => {
    if (!isWatched) return undefined;
    const run = new AbortController();
    let timer: ReturnType<typeof setTimeout> | undefined;
    async function next() {
      const goesOn = await ask(run.signal);
      if (goesOn && !run.signal.aborted) timer = setTimeout(() => void next(), pauseMs);
    }
    void next();
    return () => {
      run.abort();
      clearTimeout(timer);
    };
  }, [isWatched, pauseMs, key]);
}
