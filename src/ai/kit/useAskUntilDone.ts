import { noop } from 'es-toolkit';
import { useEffect, useEffectEvent, useRef } from 'react';

import { useIsWatched } from '@/navigation/useIsWatched';

/**
 * Calls `load` each time the screen comes into view, also from another app, or `key` changes, and again `pauseMs` after each call that
 * answered true. Calls never overlap: one that is overtaken has its signal aborted. Answers the way to call it by hand, from
 * where it goes on in the same way.
 */
export function useAskUntilDone(
  load: (signal: AbortSignal) => Promise<boolean>,
  pauseMs: number,
  key?: unknown,
) {
  const isWatched = useIsWatched();
  const ask = useEffectEvent(load);
  const again = useRef<() => Promise<void> | void>(noop);

  useEffect(() => {
    if (!isWatched) return undefined;
    let run = new AbortController();
    let timer: ReturnType<typeof setTimeout> | undefined;
    function stop() {
      run.abort();
      clearTimeout(timer);
    }
    async function next() {
      const { signal } = run;
      const goesOn = await ask(signal);
      if (goesOn && !signal.aborted) timer = setTimeout(() => void next(), pauseMs);
    }
    again.current = () => {
      stop();
      run = new AbortController();
      return next();
    };
    void next();
    return () => {
      again.current = noop;
      stop();
    };
  }, [isWatched, pauseMs, key]);

  return async () => again.current();
}
