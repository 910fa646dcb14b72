import { useEffect, useEffectEvent, useState } from 'react';

import { readFailure } from '@/core/http/readFailure';
import { runOnPayment } from '@/core/payment/useOnPayment';
import { useInterval } from '@/lib/useInterval';
import { useStore } from '@/lib/useStore';
import { useIsWatched } from '@/navigation/useIsWatched';

import { cardPayment, forgetCardPayment, isUnderWay, recallCardPayment } from './cardPayment';
import { isUnpaid, type PaymentSession } from './PaymentSession';
import { StripePay } from './StripePay';

const READ_EVERY_MS = 3000;

/**
 * Reads the payment again until its state is final, also after the member has put its sheet away.
 * `onCredited` runs once, and only for a payment that was started here: an earlier one was for an earlier cart.
 */
export function useCardPayment(onCredited?: (session: PaymentSession) => void) {
  const session = useStore(cardPayment);
  const [codeHere, setCodeHere] = useState<string>();
  const isWatched = useIsWatched();

  useEffect(() => void recallCardPayment(), []);

  async function readAgain() {
    // The next read makes up for one that got no answer.
    const read =
      session &&
      (await StripePay.getSession(session.code).catch((error: unknown) => {
        if (readFailure(error).status === 404 && cardPayment.get()?.code === session.code)
          forgetCardPayment();
      }));
    if (read && session?.isLeft && isUnpaid(read)) return forgetCardPayment();
    // A slow, older answer must not undo a final state, nor come back after another payment was started.
    if (read) cardPayment.update((now) => (now?.code === read.code && isUnderWay(now) ? read : now));
  }
  const isFollowed = isWatched && isUnderWay(session);
  useInterval(readAgain, isFollowed ? READ_EVERY_MS : null);
  const readAtOnce = useEffectEvent(readAgain);
  useEffect(() => {
    if (isFollowed) void readAtOnce();
  }, [isFollowed]);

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
