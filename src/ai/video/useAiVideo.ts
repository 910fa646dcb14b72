import { useEffect } from 'react';

import { useFeature } from '@/config/appConfigStore';
import { useStore } from '@/lib/useStore';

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

  return {
    me,
    flagOn,
    loading: flagOn && !known.isRead,
    canUse: Boolean(me?.enabled && me.configured && me.eligible),
    reload: (force = false) => (flagOn ? getAiVideoMe(force) : Promise.resolve(null)),
  };
}
