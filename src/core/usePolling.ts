import { useRef } from 'react';

import { SOCKET_CONNECT } from '@/core/socket/socketEvents';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { useInterval } from '@/lib/useInterval';
import type { Load } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

/** Between two looks at a service that is down, unless the period is longer. */
const LONGEST_PAUSE_MS = 30_000;

/**
 * Loads again every `periodMs`, and at once on each return, but only in focus and with the app in front. `null`
 * stops the clock. What keeps failing is asked for less and less often until the line or somebody is back, and the screen
 * speaks of the failure meanwhile. Answers a `reload` for pushes and taps.
 */
export function usePolling(
  { status, isBehind, reload, renew }: Pick<Load<unknown>, 'status' | 'isBehind' | 'reload' | 'renew'>,
  periodMs: number | null,
) {
  const isWatched = useIsWatched();
  const running = useRef(0);
  /** How many turns have come since it began to fail. */
  const turnsBehind = useRef(0);

  async function run() {
    running.current += 1;
    await (isBehind ? renew() : reload());
    running.current -= 1;
  }

  // A load that is still under way would be dropped for the next one, and a slow network never show an answer.
  const isLoading = () => running.current > 0 || status === 'loading';
  const takeTurn = () => (isLoading() ? undefined : run());

  function handleTick() {
    if (isLoading()) return undefined;
    turnsBehind.current = isBehind ? turnsBehind.current + 1 : 0;
    const turn = turnsBehind.current;
    const longest = Math.ceil(LONGEST_PAUSE_MS / (periodMs ?? LONGEST_PAUSE_MS));
    // The first, the second, the fourth …
    const isDue = turn < longest ? turn === 0 || Number.isInteger(Math.log2(turn)) : turn % longest === 0;
    return isDue ? run() : undefined;
  }

  useInterval(handleTick, isWatched ? periodMs : null);
  useOnReturn(isWatched, () => {
    turnsBehind.current = 0;
    // Also over a load that is still under way: it may not know what they have done elsewhere.
    return run();
  });
  useSocketEvent(SOCKET_CONNECT, () => {
    // Also for a load that is still under way on the old line, and will fail.
    turnsBehind.current = 0;
    if (isWatched && periodMs !== null && isBehind) void takeTurn();
  });
  return run;
}
