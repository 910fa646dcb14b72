import { noop, without } from 'es-toolkit';
import { useState } from 'react';

import { isRefusal, readFailure } from '@/core/http/readFailure';
import { useInterval } from '@/lib/useInterval';
import type { Load } from '@/lib/useLoad';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

/** Each wait is longer than the last one by this, until somebody leaves and comes back. */
const STEP_MS = 5000;

const TOO_MANY_REQUESTS = 429;

/** Also a 401: the next one would end the session. */
const isFinal = (error: unknown) => isRefusal(error) && readFailure(error).status !== TOO_MANY_REQUESTS;

/** Not what failed on the phone itself, such as a file that it cannot read. */
const isOfServer = (error: unknown) => !['other', 'canceled'].includes(readFailure(error).kind);

function useRepeat(hasFailed: boolean, repeat: () => unknown) {
  const isWatched = useIsWatched();
  const [waits, setWaits] = useState(1);

  function handleWaited() {
    setWaits(waits + 1);
    void repeat();
  }

  useOnReturn(isWatched, () => setWaits(1));
  useInterval(handleWaited, hasFailed && isWatched ? waits * STEP_MS : null);
}

/**
 * Loads again after a failure, unless the server has refused, where a screen just leaves out what is missing, with no
 * button to ask for it.
 */
export function useRetry({ status, error, reload }: Pick<Load<unknown>, 'status' | 'error' | 'reload'>) {
  useRepeat(status === 'failed' && !isFinal(error), reload);
}

/** `useLoadWhile` that loads again in the same way. */
export function useRetryWhile<Data>(isActive: boolean, fetcher: () => Promise<Data>) {
  const [hasFailed, setFailed] = useState(false);
  useRepeat(hasFailed, () => setFailed(false));

  return useLoadWhile(isActive && !hasFailed, () =>
    fetcher().catch((error: unknown) => {
      setFailed(!isFinal(error));
      throw error;
    }),
  );
}

/** Loads again, in the same way, whatever a screen is told of by `UntoldFailures`. */
export function useRetries() {
  const [failed, setFailed] = useState<readonly (() => unknown)[]>([]);
  useRepeat(failed.length > 0, () => failed.forEach((repeat) => void repeat()));

  return (error: unknown, repeat: () => unknown) => {
    if (isFinal(error) || !isOfServer(error)) return noop;
    setFailed((now) => [...now, repeat]);
    return () => setFailed((now) => without(now, repeat));
  };
}
