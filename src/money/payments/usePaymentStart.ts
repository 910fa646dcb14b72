import { useRef, useState } from 'react';

/** Starts one payment at a time, and holds what the last one created until `close`. */
export function usePaymentStart<Created>(
  onFailure: (error: unknown) => void,
  onStarting?: (isStarting: boolean) => void,
) {
  const isRunning = useRef(false);
  const [busyKey, setBusyKey] = useState<string | null>(null);
  const [created, setCreated] = useState<Created | null>(null);

  /** Gives null when the member declined, the payment failed, or another is being started. */
  async function run(key: string, create: () => Promise<Created | null>): Promise<Created | null> {
    if (isRunning.current) return null;
    isRunning.current = true;
    setBusyKey(key);
    onStarting?.(true);
    const outcome = await create().catch((error: unknown) => {
      onFailure(error);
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
