import { useState } from 'react';

import { useInterval } from './useInterval';

/** The time in milliseconds, read again every `periodMs`. `null` stops the clock. */
export function useNow(periodMs: number | null): number {
  const [now, setNow] = useState(Date.now);
  useInterval(() => setNow(Date.now()), periodMs);
  return now;
}
