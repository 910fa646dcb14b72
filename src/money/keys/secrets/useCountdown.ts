import { useEffect, useEffectEvent, useState } from 'react';

import { useInterval } from '@/lib/useInterval';

import { afterDelay } from './afterDelay';

/** The whole seconds left since the mount. Time in the background counts. */
export function useCountdown(seconds: number, onEnd: () => void): number {
  const [endsAt] = useState(() => Date.now() + seconds * 1000);
  const [left, setLeft] = useState(seconds);
  const end = useEffectEvent(onEnd);

  useInterval(() => setLeft(Math.max(0, Math.round((endsAt - Date.now()) / 1000))), 1000);
  useEffect(() => afterDelay(endsAt - Date.now(), () => end()), [endsAt]);
  return left;
}
