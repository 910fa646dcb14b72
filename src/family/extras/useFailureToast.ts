import { useEffect, useEffectEvent, useRef } from 'react';

import type { Load } from '@/lib/useLoad';
import { toast } from '@/ui/toast';

/**
 * Says why a load failed, also when its screen still shows what it had. A screen that loads again at each return says it
 * once, until it has loaded. Returns the reload for after a change, which has been told of by then: an error after it, at
 * once or a minute later, would seem to take it back.
 */
export function useFailureToast(
  { error, askedAt, reload }: Pick<Load<unknown>, 'error' | 'askedAt' | 'reload'>,
  wordingOf: (error: unknown) => string,
): () => Promise<void> {
  const isTold = useRef(false);
  const say = useEffectEvent(() => {
    if (!isTold.current) toast.show(wordingOf(error));
    isTold.current = true;
  });

  useEffect(() => {
    if (askedAt !== undefined) isTold.current = false;
  }, [askedAt]);

  useEffect(() => {
    if (error) say();
  }, [error]);

  return () => {
    isTold.current = true;
    return reload();
  };
}
