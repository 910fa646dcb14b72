import { useState } from 'react';

import { useInterval } from './useInterval';

/**
 * The time in milliseconds, read again every `periodMs`. `null` stops the clock. What a server's time is compared with
 * takes `serverNow`, and only what the phone has timed itself takes `Date.now`.
 */
export function useNow(periodMs: number | null, readClock: () => number): number {
  const [now, setNow] = useState(readClock);
  useInterval(() => setNow(readClock()), periodMs);
  return now;
}
