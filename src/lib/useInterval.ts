import { useEffect, useEffectEvent } from 'react';

/** Calls the latest `onTick` every `periodMs` while mounted. `null` pauses it. */
export function useInterval(onTick: () => unknown, periodMs: number | null) {
  const tick = useEffectEvent(onTick);

  useEffect(() => {
    if (periodMs === null) return undefined;
    const timer = setInterval(() => tick(), periodMs);
    return () => clearInterval(timer);
  }, [periodMs]);
}
