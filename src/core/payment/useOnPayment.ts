import { useEffect, useEffectEvent } from 'react';

const listeners = new Set<() => unknown>();

/**
 * Runs after every payment, however it ended. Whatever shows a balance, or something else that a payment
 * moves, reloads through it: the member can pay again only once these have ended.
 */
export function useOnPayment(reload: () => unknown) {
  const onPayment = useEffectEvent(reload);

  useEffect(() => {
    const listener = () => onPayment();
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }, []);
}

export const runOnPayment = () => Promise.allSettled(Array.from(listeners, async (listener) => listener()));
