import { useRef } from 'react';

import { useInterval } from '@/lib/useInterval';
import type { Load } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

/**
 * Loads again every `periodMs`, and at once on each return, but only in focus and with the app in front. `null`
 * stops the clock. Answers a `reload` for pushes and taps.
 */
export function usePolling(
  { status, reload }: Pick<Load<unknown>, 'status' | 'reload'>,
  periodMs: number | null,
) {
  const isWatched = useIsWatched();
  const running = useRef(0);

  async function run() {
    running.current += 1;
    await reload();
    running.current -= 1;
  }

  // A load that is still under way would be dropped for the next one, and a slow network never show an answer.
  const takeTurn = () => (running.current > 0 || status === 'loading' ? undefined : run());

  useInterval(takeTurn, isWatched ? periodMs : null);
  useOnReturn(isWatched, takeTurn);
  return run;
}
