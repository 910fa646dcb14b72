import { noop } from 'es-toolkit';
import { useEffect, useState } from 'react';

import { createAccountStore } from '@/lib/createAccountStore';
import { createNewest } from '@/lib/createNewest';
import { createSharedRequest } from '@/lib/createSharedRequest';
import { useLastPresent } from '@/lib/useLastPresent';
import { useStore } from '@/lib/useStore';
import { useTurn } from '@/lib/useTurn';
import { useIsWatched } from '@/navigation/useIsWatched';

import type { AiStoreStatus } from './AiStoreStatus';
import { ZibboAi } from './ZibboAi';

const MAX_AGE_MS = 60_000;

const known = createAccountStore<{ status: AiStoreStatus; readAt: number } | null>(() => null);
const newest = createNewest<AiStoreStatus>((status) => known.set({ status, readAt: Date.now() }));

/** For whoever is about to pay: it rejects also where `getZibboAiStatus` answers what was known. */
export const requireZibboAiStatus = () => newest.look(ZibboAi.status);

const read = () =>
  requireZibboAiStatus().catch((error: unknown) => {
    const last = known.get();
    if (last) return last.status;
    throw error;
  });

const readTogether = createSharedRequest(read);

/** After a failure it answers what was known, if anything was. */
export async function getZibboAiStatus(force = false): Promise<AiStoreStatus> {
  if (force) return read();
  const entry = known.get();
  if (entry && Date.now() - entry.readAt < MAX_AGE_MS) return entry.status;
  await readTogether();
  // It may have joined a look from before a change.
  return known.get()?.status ?? read();
}

/** Call it after whatever uses up an allowance. */
export function invalidateZibboAiStatus() {
  newest.dropOlder();
  known.set(null);
}

/** The last known status, read again on each return to the screen, and to the app. */
export function useZibboAiStatus(): AiStoreStatus | undefined {
  const isWatched = useIsWatched();
  const status = useStore(known)?.status;

  const isMissing = !status;
  const [isReading, setReading] = useState(isMissing);
  useTurn(isReading);

  useEffect(() => {
    if (!isWatched) return;
    void getZibboAiStatus()
      .catch(noop)
      .then(() => setReading(false));
  }, [isWatched, isMissing]);

  return useLastPresent(status);
}
