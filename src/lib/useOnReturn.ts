import { useEffect, useEffectEvent, useRef } from 'react';

/** Calls `callback` each time `isShown` turns true again, but not the first time. */
export function useOnReturn(isShown: boolean, callback: () => unknown) {
  const wasShown = useRef(false);
  const onReturn = useEffectEvent(callback);

  useEffect(() => {
    if (!isShown) return;
    if (wasShown.current) onReturn();
    wasShown.current = true;
  }, [isShown]);
}
