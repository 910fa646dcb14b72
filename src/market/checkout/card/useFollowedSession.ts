import { useEffect, useEffectEvent, useState } from 'react';

import { useInterval } from '@/lib/useInterval';

import { type PaymentSession, stripeTerminal } from './PaymentSession';
import { StripePay } from './StripePay';

const READ_EVERY_MS = 3000;

/** Reads the session again until its state is final. `onCredited` runs once. */
export function useFollowedSession(first: PaymentSession, onCredited?: (session: PaymentSession) => void) {
  const [session, setSession] = useState(first);

  async function readAgain() {
    // The next read makes up for one that failed.
    const read = await StripePay.getSession(first.code).catch(() => undefined);
    // A slow, older answer must not undo a final state.
    if (read) setSession((now) => (stripeTerminal(now.state) ? now : read));
  }
  useInterval(readAgain, stripeTerminal(session.state) ? null : READ_EVERY_MS);

  const isCredited = session.state === 'credited';
  const report = useEffectEvent(() => onCredited?.(session));
  useEffect(() => {
    if (isCredited) report();
  }, [isCredited]);

  return session;
}
