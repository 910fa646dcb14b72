import { useState } from 'react';

import { useInterval } from '@/lib/useInterval';
import { Typography } from '@/ui/text/Typography';

import { fmtRemaining } from './auctionRules';

const TICK_MS = 1000;

function useNow() {
  const [now, setNow] = useState(Date.now);
  useInterval(() => setNow(Date.now()), TICK_MS);
  return now;
}

/** Holds its own clock, so that a tick redraws this line and nothing else. */
export function Countdown({ dueAt, describe }: { dueAt: string; describe: (remaining: string) => string }) {
  const now = useNow();
  return <Typography role="timer">{describe(fmtRemaining(Date.parse(dueAt) - now))}</Typography>;
}
