import { useEffect, useEffectEvent, useState } from 'react';

import { createPatience, type Patience } from './line';

/** How the phone's libraries word an answer that another try would get as well. */
const REFUSAL = /code[:=] ?4(?!08|29)\d\d/;

interface Tries {
  address: string | undefined;
  attempt: number;
  /** "again": one after a failure is under way. */
  status: 'fine' | 'failed' | 'refused' | 'again';
  patience: Patience;
}

const firstOf = (address: string | undefined): Tries => ({
  address,
  attempt: 0,
  status: 'fine',
  patience: createPatience(),
});

/**
 * For a picture or a film, which the phone loads by itself: one that failed is tried again a few times, and whenever the line
 * is back. Each new try has another `attempt`.
 */
export function useAttempts(address: string | undefined) {
  const [last, setLast] = useState(() => firstOf(address));
  // A recycled row gets another address without being mounted again.
  const now = last.address === address ? last : firstOf(address);
  const { attempt, status } = now;
  const hasFailed = status === 'failed';

  const awaitLine = useEffectEvent(() =>
    now.patience(() => setLast({ ...now, attempt: attempt + 1, status: 'again' })),
  );
  useEffect(() => (hasFailed ? awaitLine() : undefined), [hasFailed, address]);

  return {
    attempt,
    /** It has failed, and has not come since. */
    isMissing: status !== 'fine',
    /** Nor is it on its way. */
    hasFailed: hasFailed || status === 'refused',
    noteLoaded() {
      // One that failed at the last address is new when the row comes back to it.
      if (last.status !== 'fine') setLast({ ...now, status: 'fine' });
    },
    noteFailed: (message = '') => setLast({ ...now, status: REFUSAL.test(message) ? 'refused' : 'failed' }),
  };
}
