import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * Runs once what was too little for a price covers it, such as after a top-up: a refusal for that no longer holds. `isShort`
 * is undefined while it is not known. Where a top-up is offered right by a button that pays, take `useTurnToPay`, too.
 */
export function useOnCovered(isShort: boolean | undefined, callback: () => unknown) {
  const wasShort = useRef(false);
  const onCovered = useEffectEvent(callback);

  useEffect(() => {
    if (isShort === undefined) return;
    if (wasShort.current && !isShort) onCovered();
    wasShort.current = isShort;
  }, [isShort]);
}
