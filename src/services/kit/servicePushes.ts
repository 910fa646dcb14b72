import { useEffect, useEffectEvent } from 'react';

import { onForegroundPush } from '@/core/push/foregroundPushes';
import type { PushPayload } from '@/core/push/PushPayload';
import { corvEatPushKind, corvXPushKind } from '@/core/push/servicePushKinds';

function createPushHook<Kind>(kindOf: (push: PushPayload) => Kind | null) {
  return function useServicePush(wanted: Kind, onPush: (push: PushPayload) => unknown) {
    const hear = useEffectEvent(onPush);
    useEffect(
      () =>
        onForegroundPush((push) => {
          if (kindOf(push) === wanted) hear(push);
        }),
      [wanted],
    );
  };
}

/** Hears of food orders or delivery offers while the screen is there and the app is open. */
export const useCorvEatPush = createPushHook(corvEatPushKind);

/** Hears of rides or ride offers while the screen is there and the app is open. */
export const useCorvXPush = createPushHook(corvXPushKind);
