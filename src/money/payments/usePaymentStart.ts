import { useRef, useState } from 'react';

import { useIsMounted } from '@/lib/useIsMounted';
import { watchScreen } from '@/navigation/watchScreen';

/** Starts one payment at a time, and holds what the last one created until `close`. */
export function usePaymentStart<Created>(
  onFailure: (error: unknown) => void,
  onStarting?: (isStarting: boolean) => void,
) {
  const isMounted = useIsMounted();
  const isRunning = useRef(false);
  const [busyKey, setBusyKey] = useState<string | null>(null);
  const [created, setCreated] = useState<Created | null>(null);

  /**
   * Gives null when the member declined, the payment failed, or another is being started. `create` is told how to see
   * whether the member is still here to be asked.
   */
  async function run(
    key: string,
    create: (isStillHere: () => boolean) => Promise<Created | null>,
  ): Promise<Created | null> {
    if (isRunning.current) return null;
    const isOnTop = watchScreen();
    const isStillHere = () => isMounted() && isOnTop();
    isRunning.current = true;
    setBusyKey(key);
    onStarting?.(true);
    const outcome = await create(isStillHere).catch((error: unknown) => {
      if (isStillHere()) onFailure(error);
      return null;
    });
    isRunning.current = false;
    setBusyKey(null);
    onStarting?.(false);
    if (outcome) setCreated(outcome);
    return outcome;
  }

  return { busyKey, created, run, close: () => setCreated(null) };
}
