import { useEffect, useState } from 'react';

import { useNewest } from './useNewest';
import { useOnUnmount } from './useOnUnmount';

export interface Preparation {
  busy: boolean;
  error: unknown;
}

/** The form was left while something of it was still being prepared, so it was never sent. */
export class NeverSentError extends Error {}

interface Waiter {
  resolve: () => void;
  reject: (error: unknown) => void;
}

/**
 * Runs `action` once everything that it needs has been prepared, and then as it was last drawn, with the photo in it.
 * Answers false when a preparation failed, which tells the member itself.
 */
export function usePrepared<Args extends unknown[], Result>(
  action: (...args: Args) => Result,
  after: readonly Preparation[] = [],
) {
  const isPreparing = after.some(({ busy }) => busy);
  const errors = after.map(({ error }) => error);
  const newest = useNewest({ action, errors });
  const [waiters] = useState(() => new Set<Waiter>());

  useEffect(() => {
    if (!isPreparing) for (const { resolve } of waiters) resolve();
  }, [isPreparing, waiters]);

  useOnUnmount(() => {
    for (const { reject } of waiters) reject(new NeverSentError());
  });

  async function wait(args: Args) {
    await new Promise<void>((resolve, reject) => waiters.add({ resolve, reject }));
    waiters.clear();
    const now = newest();
    // What had failed before the tap was known by then.
    const hasFailed = now.errors.some((error, place) => error !== undefined && error !== errors[place]);
    return hasFailed ? false : now.action(...args);
  }

  // Without a wait the work begins within the tap.
  return (args: Args) => (isPreparing ? wait(args) : action(...args));
}
