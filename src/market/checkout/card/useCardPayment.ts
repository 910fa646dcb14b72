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
    if (!session) return;
    const read = await StripePay.getSession(session.code).catch((error: unknown) =>
      readFailure(error).status === 404 ? 'gone' : undefined,
    );
    const now = cardPayment.get();
    // A slow, older answer must not undo a final state, nor touch another payment that was started since.
    if (now?.code !== session.code || !isUnderWay(now)) return;
    if (read === 'gone' || (read && now.isLeft && isUnpaid(read))) forgetCardPayment();
    // The next read makes up for one that got no answer.
    else if (read) cardPayment.set({ ...read, isWaived: now.isWaived });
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

  return {
    session,
    /** It was begun at an earlier checkout, and may have been for another cart. */
    isEarlier: session?.code !== codeHere,
    begin,
  };
}
