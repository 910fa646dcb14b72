import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

const listeners = new Set<() => unknown>();

/**
 * Runs after every payment, however it ended, and when a push tells of money. Whatever shows a balance, or something
 * else that a payment moves, reloads through it: the member can pay again only once these have ended. Screens beneath
 * hold nobody up.
 */
export function useOnPayment(reload: () => unknown) {
  const onPayment = useEffectEvent(reload);
  const navigation = use(NavigationContext);

  useEffect(() => {
    const listener = () => {
      const ending = onPayment();
      return navigation?.isFocused() === false ? undefined : ending;
    };
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }, [navigation]);
}

export const runOnPayment = () => Promise.allSettled(Array.from(listeners, async (listener) => listener()));
