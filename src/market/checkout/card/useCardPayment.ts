import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { runOnPayment } from '@/core/payment/useOnPayment';
import { useInterval } from '@/lib/useInterval';
import { useStore } from '@/lib/useStore';

import { cardPayment, isUnderWay } from './cardPayment';
import type { PaymentSession } from './PaymentSession';
import { StripePay } from './StripePay';

const READ_EVERY_MS = 3000;

/**
 * Reads the payment again until its state is final, also after the member has put its sheet away.
 * `onCredited` runs once, and only for a payment that was started here: an earlier one was for an earlier cart.
 */
export function useCardPayment(onCredited?: (session: PaymentSession) => void) {
  const session = useStore(cardPayment);
  const [codeHere, setCodeHere] = useState<string>();
  const isFocused = useIsFocused();

  async function readAgain() {
    // The next read makes up for one that failed.
    const read = session && (await StripePay.getSession(session.code).catch(() => undefined));
    // A slow, older answer must not undo a final state, nor come back after another payment was started.
    if (read) cardPayment.update((now) => (now?.code === read.code && isUnderWay(now) ? read : now));
  }
  useInterval(readAgain, isFocused && isUnderWay(session) ? READ_EVERY_MS : null);

  const isCredited = session?.state === 'credited';
  const report = useEffectEvent(() => {
    void runOnPayment();
    if (session && session.code === codeHere) onCredited?.(session);
  });
  useEffect(() => {
    if (isCredited) report();
  }, [isCredited]);

  function begin(started: PaymentSession) {
    setCodeHere(started.code);
    cardPayment.set(started);
  }

  return { session, begin };
}
