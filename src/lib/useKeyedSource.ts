import { use, useEffect, useLayoutEffect, useState } from 'react';

import { createFollowUp } from './createFollowUp';
import { isInQuiet } from './inQuiet';
import { RecordNews } from './recordNews';

/**
 * Comes first in the key of a load that does more than read, or whose rows must not move: it joins, asks the member, takes
 * what was handed over. News from elsewhere leave it alone.
 */
export const ONCE = 'once';

/** The values that a load depends on, compared by content. `null` means "do not load yet". */
export type LoadKey = readonly unknown[] | null;

export type LoadStatus = 'idle' | 'loading' | 'ready' | 'failed';

export interface KeyedSource<Fetcher> {
  setFetcher: (fetcher: Fetcher) => void;
  reload: () => Promise<void>;
  refresh?: () => Promise<void>;
  /** Asks again after news from elsewhere, and leaves the member where they are. */
  renew?: () => Promise<void>;
  cancel: () => void;
}

/** News leave an answer that is on its way alone: they would put it off for as long as they come. */
function hearing<Source extends KeyedSource<never>>(source: Source) {
  const { reload, refresh, renew, cancel } = source;
  if (!renew) return { source, hear: undefined };
  const followUp = createFollowUp();
  const hear = () => followUp(renew);
  const asked = (ask: () => Promise<void>) => () => (isInQuiet() ? hear() : ask());
  Object.assign(source, {
    reload: asked(reload),
    ...(refresh && { refresh: asked(refresh) }),
    cancel() {
      followUp.cancel();
      cancel();
    },
  });
  return { source, hear };
}

/** Holds one source for each key: it starts when the key appears, and is cancelled when the key goes. */
export function useKeyedSource<Fetcher, Source extends KeyedSource<Fetcher>>(
  key: LoadKey,
  fetcher: Fetcher,
  create: (status: LoadStatus) => Source,
): Source {
  const id = key === null ? null : JSON.stringify(key);
  const forKey = () => ({ id, ...hearing(create(id === null ? 'idle' : 'loading')) });

  const [last, setHeld] = useState(forKey);
  let held = last;
  // Replaced while drawing, so that nothing takes one key's data for another's.
  if (held.id !== id) {
    held = forKey();
    setHeld(held);
  }

  useLayoutEffect(() => held.source.setFetcher(fetcher));
  useEffect(() => {
    void held.source.reload();
    return held.source.cancel;
  }, [held]);

  const onNews = use(RecordNews);
  const isOnce = key?.[0] === ONCE;
  useEffect(() => (isOnce ? undefined : onNews(() => void held.hear?.())), [onNews, isOnce, held]);

  return held.source;
}
