import { useEffect } from 'react';

import { useFeature } from '@/config/appConfigStore';
import { useOnReturn } from '@/lib/useOnReturn';
import { useStore } from '@/lib/useStore';
import { useIsWatched } from '@/navigation/useIsWatched';

import { getAiVideoMe, knownAiVideoMe, onAiVideoChanged } from './aiVideoMe';

/**
 * Whether the member may make AI videos, and how much of today's allowance is used. `enabled: false` turns it off
 * for a screen.
 */
export function useAiVideo({ enabled = true }: { enabled?: boolean } = {}) {
  const flagOn = useFeature('aiVideo') && enabled;
  const known = useStore(knownAiVideoMe);
  const me = flagOn ? known.me : null;

  useEffect(() => {
    if (!flagOn) return;
    void getAiVideoMe();
    return onAiVideoChanged(() => void getAiVideoMe());
  }, [flagOn]);
  // A new day brings a new allowance.
  useOnReturn(useIsWatched(), () => void (flagOn && getAiVideoMe()));

  return {
    me,
    flagOn,
    loading: flagOn && !known.isRead,
    canUse: Boolean(me?.enabled && me.configured && me.eligible),
    reload: (force = false) => (flagOn ? getAiVideoMe(force) : Promise.resolve(null)),
  };
}
