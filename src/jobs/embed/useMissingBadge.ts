import { useEffect } from 'react';

import { CorvIn } from '@/jobs/client/CorvIn';
import { createAccountStore } from '@/lib/createAccountStore';
import { useStore } from '@/lib/useStore';

import { MAX_AGE_MS } from './corvinSection';

type Badges = Readonly<Record<string, { kind: 'pro' | null; readAt: number }>>;

const badges = createAccountStore<Badges>(() => ({}));

/** The badge of a member whose record does not tell it; nothing is asked for an empty id. After a failure the next one to be mounted asks again. */
export function useMissingBadge(userId: string) {
  useEffect(() => {
    if (!userId || Date.now() - (badges.get()[userId]?.readAt ?? -Infinity) < MAX_AGE_MS) return;
    CorvIn.profile(userId).then(
      ({ active }) =>
        badges.update((known) => ({
          ...known,
          [userId]: { kind: active ? 'pro' : null, readAt: Date.now() },
        })),
      () => undefined,
    );
  }, [userId]);
  return useStore(badges, (known) => known[userId]?.kind);
}
