import { serverNow } from '@/core/http/serverClock';
import { useNow } from '@/lib/useNow';
import { Typography } from '@/ui/text/Typography';

import { fmtRemaining } from './auctionRules';

const TICK_MS = 1000;

/** Holds its own clock, so that a tick redraws this line and nothing else. */
export function Countdown({ dueAt, describe }: { dueAt: string; describe: (remaining: string) => string }) {
  const now = useNow(TICK_MS, serverNow);
  return <Typography role="timer">{describe(fmtRemaining(Date.parse(dueAt) - now))}</Typography>;
}
