import { useEffect, useEffectEvent, useRef } from 'react';

import { wasToldLately } from '@/lib/told';
import type { Load } from '@/lib/useLoad';
import { toast } from '@/ui/toast';

/**
 * Says why a load failed, also when its screen still shows what it had. A screen that loads again at each return says it
 * once, until it has loaded.
 */
export function useFailureToast(
  { error, askedAt }: Pick<Load<unknown>, 'error' | 'askedAt'>,
  wordingOf: (error: unknown) => string,
) {
  const toldAbout = useRef<unknown>(null);
  const say = useEffectEvent(() => {
    // "Saved" holds, and must not seem taken back by the reload after it.
    if (toldAbout.current !== askedAt && !wasToldLately()) toast.show(wordingOf(error));
    toldAbout.current = askedAt;
  });

  useEffect(() => {
    if (error) say();
  }, [error]);
}
