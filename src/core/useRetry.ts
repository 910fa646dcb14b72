import { useState } from 'react';

import { isRefusal, readFailure } from '@/core/http/readFailure';
import { useInterval } from '@/lib/useInterval';
import type { Load } from '@/lib/useLoad';
import { useLoadWhile } from '@/lib/useLoadWhile';

const RETRY_MS = 5000;

/** The session had to be renewed first, or there were too many requests. */
const PASSING = new Set<number | undefined>([401, 429]);

const isFinal = (error: unknown) => isRefusal(error) && !PASSING.has(readFailure(error).status);

/**
 * Loads again after a failure, unless the server has refused, where a screen just leaves out what is missing, with no
 * button to ask for it.
 */
export function useRetry({ status, error, reload }: Pick<Load<unknown>, 'status' | 'error' | 'reload'>) {
  useInterval(reload, status === 'failed' && !isFinal(error) ? RETRY_MS : null);
}

/** `useLoadWhile` that loads again in the same way. */
export function useRetryWhile<Data>(isActive: boolean, fetcher: () => Promise<Data>) {
  const [hasFailed, setFailed] = useState(false);
  useInterval(() => setFailed(false), hasFailed ? RETRY_MS : null);

  return useLoadWhile(isActive && !hasFailed, () =>
    fetcher().catch((error: unknown) => {
      setFailed(!isFinal(error));
      throw error;
    }),
  );
}
