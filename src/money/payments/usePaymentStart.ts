import { noop } from 'es-toolkit';
import { useRef, useState } from 'react';

import { failedSendings } from '@/lib/lateAnswers';
import { beginSending, type What } from '@/lib/underWay';
import { useIsMounted } from '@/lib/useIsMounted';
import { watchScreen } from '@/navigation/watchScreen';

/**
 * Starts one payment at a time, and holds what the last one created until `close`. With `what`, such as `['order']`,
 * nothing else pays for the same meanwhile. `mayPay` tells whether nothing else pays for it already.
 */
export function usePaymentStart<Created>(
  onFailure: (error: unknown) => void,
  onStarting?: (isStarting: boolean) => void,
  what?: What,
  mayPay?: () => Promise<boolean>,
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
    const end = isRunning.current ? undefined : what ? beginSending(what) : noop;
    if (!end) return null;
    const isOnTop = watchScreen();
    const isStillHere = () => isMounted() && isOnTop();
    isRunning.current = true;
    setBusyKey(key);
    onStarting?.(true);
    let outcome: Created | null = null;
    try {
      if (!mayPay || (await mayPay())) outcome = await create(isStillHere);
    } catch (error) {
      if (isStillHere()) onFailure(error);
      failedSendings.emit(error);
    }
    isRunning.current = false;
    end();
    setBusyKey(null);
    onStarting?.(false);
    if (outcome) setCreated(outcome);
    return outcome;
  }

  return { busyKey, created, run, close: () => setCreated(null) };
}
