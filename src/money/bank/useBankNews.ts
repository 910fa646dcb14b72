import { useEffect, useEffectEvent } from 'react';

import { onForegroundPush } from '@/core/push/foregroundPushes';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

/** The notifications of the bank. Pressing one leads to a screen that may be open already. */
const BANK_PUSH = '60';

/** Runs when the member comes back to the screen or to the app, and when the bank has sent a notification. */
export function useBankNews(reload: () => unknown) {
  useOnReturn(useIsWatched(), reload);
  const hear = useEffectEvent(reload);

  useEffect(
    () =>
      onForegroundPush(({ type }) => {
        if (type === BANK_PUSH) hear();
      }),
    [],
  );
}
