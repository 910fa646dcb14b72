import { useEffect, useEffectEvent } from 'react';

/** Calls the latest `callback` as the component goes. For a screen that is every way of going back. */
export function useOnUnmount(callback: (() => void) | undefined) {
  const onUnmount = useEffectEvent(() => callback?.());
  useEffect(() => () => onUnmount(), []);
}
