import { useEffect, useEffectEvent } from 'react';

import { enterInUse, inUse, type InUseKind } from '@/navigation/inUse';
import { usePlace } from '@/navigation/usePlace';

import { askToDropTexts, askToLeave } from './askToLeave';

/**
 * Enters what the member is in the middle of, for as long as `kind` is given: links, pushes and the lock then leave
 * its screen where it is. `ask` takes the place of the usual question, where the back button has one of its own.
 */
export function useInUse(kind: InUseKind | false | undefined, ask?: () => Promise<boolean>) {
  const { screenKey, windowId } = usePlace();
  const question = useEffectEvent(ask ?? (() => askToLeave(kind || 'form')));

  const hasOwnQuestion = ask !== undefined;

  useEffect(() => {
    if (!kind) return undefined;
    // Several forms that go together are asked about once.
    const isAskedOnce = kind === 'form' && !hasOwnQuestion;
    return enterInUse({ kind, screenKey, windowId, ask: isAskedOnce ? askToDropTexts : () => question() });
  }, [kind, screenKey, windowId, hasOwnQuestion]);
}

/** For a form that was sent and stays open: what was typed there is no longer unsent. The kit's `Form` does it. */
export function useSettleTyped() {
  const { screenKey, windowId } = usePlace();
  return () => {
    for (const entry of inUse.get())
      if (entry.screenKey === screenKey && entry.windowId === windowId) entry.settle?.();
  };
}
