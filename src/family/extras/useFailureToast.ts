import { useEffect, useEffectEvent } from 'react';

import { toast } from '@/ui/toast';

/** Says once why a load failed, also when its screen still shows what it had. */
export function useFailureToast(error: unknown, wordingOf: (error: unknown) => string) {
  const say = useEffectEvent(() => toast.show(wordingOf(error)));

  useEffect(() => {
    if (error) say();
  }, [error]);
}
