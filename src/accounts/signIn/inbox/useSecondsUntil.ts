import { useState } from 'react';

import { serverNow } from '@/core/http/serverClock';
import { useInterval } from '@/lib/useInterval';

const TICK_MS = 1000;

function secondsUntil(moment: string | undefined, now: number): number {
  const seconds = Math.ceil((Date.parse(moment ?? '') - now) / 1000);
  return seconds > 0 ? seconds : 0;
}

/** Counts by the clock and not by ticks, which stop while the member is in their mail app. */
export function useSecondsUntil(firstMoment: string | undefined) {
  const [{ moment, now }, setCount] = useState(() => ({ moment: firstMoment, now: serverNow() }));
  const secondsLeft = secondsUntil(moment, now);
  const countTo = (next: string | undefined) => setCount({ moment: next, now: serverNow() });

  useInterval(() => countTo(moment), secondsLeft > 0 ? TICK_MS : null);
  return { secondsLeft, countTo };
}
