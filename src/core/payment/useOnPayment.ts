import { NavigationContext } from '@react-navigation/native';
import { noop } from 'es-toolkit';
import { createContext, use, useEffect, useEffectEvent } from 'react';

import type { Emitter, Unsubscribe } from '@/lib/createEmitter';
import { inQuiet } from '@/lib/inQuiet';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

/** Fires when money has moved elsewhere, on a screen whose other loads have nothing to do with that. */
export const MoneyNews = createContext<Emitter<void>['subscribe']>(() => () => {});

/**
 * Has the news of a screen wait until the function that it gives is called. They may be of the payment that is being made
 * there: before its answer, what it has taken would read as missing for it.
 */
export const HoldNews = createContext<() => Unsubscribe>(() => noop);

/** News wait on this screen. */
export const IsHeld = createContext(false);

const listeners = new Set<() => unknown>();

/**
 * Runs after every payment, however it ended, and on `MoneyNews`. Whatever shows a balance, or something else that a
 * payment moves, reloads through it: the member can pay again only once these have ended. Screens beneath hold nobody up.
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

  const onNews = use(MoneyNews);
  useEffect(() => onNews(() => inQuiet(onPayment)), [onNews]);
}

/** `useOnPayment` for what stands beside a price. It also runs when the member comes back, who may have topped up. */
export function useOnMoney(reload: () => unknown) {
  const isHeld = use(IsHeld);
  useOnPayment(reload);
  // Whoever comes back to a payment that is on its way gets it as news.
  useOnReturn(useIsWatched(), () => isHeld || reload());
}

export const runOnPayment = () => Promise.allSettled(Array.from(listeners, async (listener) => listener()));
