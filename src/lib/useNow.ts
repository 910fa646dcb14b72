import { useState } from 'react';

import { useInterval } from './useInterval';

/** The time in milliseconds, read again every `periodMs`. `null` stops the clock. `serverNow` reads the server's. */
export function useNow(periodMs: number | null, readClock = Date.now): number {
  const [now, setNow] = useState(readClock);
  useInterval(() => setNow(readClock()), periodMs);
  return now;
}
