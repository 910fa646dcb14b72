import { useEffect } from 'react';

import { useFeature } from '@/config/appConfigStore';
import { useOnLine } from '@/lib/useOnLine';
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

  // Also on the way back: a new day brings a new allowance.
  useOnLine(useIsWatched() && flagOn, () => getAiVideoMe());
  useEffect(() => (flagOn ? onAiVideoChanged(() => void getAiVideoMe()) : undefined), [flagOn]);

  return {
    me,
    flagOn,
    loading: flagOn && !known.isRead,
    canUse: Boolean(me?.enabled && me.configured && me.eligible),
    reload: (force = false) => (flagOn ? getAiVideoMe(force) : Promise.resolve(null)),
  };
}
