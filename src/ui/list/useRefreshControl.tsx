import { delay } from 'es-toolkit';
import { use, useEffect, useRef } from 'react';

import { getStrings } from '@/i18n/useStrings';
import { LoadFailures } from '@/lib/failedLoads';
import { wasToldLately, watchTold } from '@/lib/told';
import type { LoadStatus } from '@/lib/useKeyedSource';
import { useNewest } from '@/lib/useNewest';
import { watchScreen } from '@/navigation/watchScreen';
import { RefreshControl } from '@/ui/primitives';
import { toast } from '@/ui/toast';

/** A look-up tells of its failure only once that is drawn. */
const FRAME_MS = 16;

export interface Refreshable {
  refreshing: boolean;
  /** Of a first load that failed, the screen itself says so. */
  status?: LoadStatus;
  /** The screen always says itself that a reload has failed. */
  isToldOnPage?: boolean;
  /** What it loads does not show now. Without any control, all that scrolls would be mounted anew. */
  isOff?: boolean;
  /** Ends once every answer is there. It may throw what no look-up of the screen tells of. */
  refresh: () => unknown;
}

/** For a screen that always says itself that a reload has failed. */
export const toldOnPage = ({ refreshing, refresh }: Refreshable): Refreshable => ({
  refreshing,
  refresh,
  isToldOnPage: true,
});

/**
 * Pull to refresh for a `useLoad` or `usePagedList` result. A failed pull leaves the old content, so it says so, whichever
 * look-up of the screen has failed. `onRefresh` ends as `refresh` does.
 */
export function useRefreshControl(source: Refreshable | undefined, onRefresh?: () => unknown) {
  const onFailure = use(LoadFailures);
  const newest = useNewest(source);
  const isDrawn = useRef(false);
  useEffect(() => {
    isDrawn.current = true;
    return () => void (isDrawn.current = false);
  }, []);

  async function pull() {
    const isStillHere = watchScreen();
    const isTold = watchTold();
    let isInVain = false;
    const stopListening = onFailure(() => {
      isInVain = true;
    });
    const others = Promise.allSettled([onRefresh?.()]);
    const own = Promise.allSettled([source?.refresh()]);
    // Once the spinner is gone, what stands there is taken for new, however long the others take.
    for (const load of [own, others]) {
      const [end] = await load;
      await delay(FRAME_MS);
      isInVain ||= end.status === 'rejected';
      if (isInVain) break;
    }
    stopListening();
    const { status, isToldOnPage } = newest() ?? {};
    if (!isInVain || status === 'failed' || isToldOnPage) return;
    // Some tell of their own failure at that moment. A notice before it spoke of something else.
    if (isTold() && wasToldLately()) return;
    // On another screen or tab it would speak of what that one shows.
    if (isStillHere() && isDrawn.current) toast.show(getStrings().loadFailed);
  }

  return (
    source && (
      <RefreshControl enabled={!source.isOff} refreshing={source.refreshing} onRefresh={() => void pull()} />
    )
  );
}
