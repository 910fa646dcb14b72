import { useRef } from 'react';

import { getStrings } from '@/i18n/useStrings';
import type { LoadStatus } from '@/lib/useKeyedSource';
import { useOnChange } from '@/lib/useOnChange';
import { watchScreen } from '@/navigation/watchScreen';
import { RefreshControl } from '@/ui/primitives';
import { toast } from '@/ui/toast';

export interface Refreshable {
  refreshing: boolean;
  /** Of a first load that failed, the screen itself says so. */
  status?: LoadStatus;
  error?: unknown;
  /** In place of `error`, which a `useLoad` whose error is read asks for less often. */
  isBehind?: boolean;
  refresh: () => unknown;
}

/** For a screen that always says itself that a reload has failed. */
export const toldOnPage = ({ refreshing, refresh }: Refreshable): Refreshable => ({ refreshing, refresh });

/** Pull to refresh for a `useLoad` or `usePagedList` result. A failed pull leaves the old content, so it says so. */
export function useRefreshControl(source: Refreshable | undefined, onRefresh?: () => void) {
  const refreshing = source?.refreshing ?? false;
  const isStillHere = useRef<() => boolean>(undefined);
  useOnChange(refreshing, () => {
    const isOld = source?.status !== 'failed' && (source?.isBehind ?? source?.error);
    // On another screen it would speak of what that one shows.
    if (!refreshing && isOld && isStillHere.current?.()) toast.show(getStrings().loadFailed);
  });

  function pull() {
    isStillHere.current = watchScreen();
    onRefresh?.();
    void source?.refresh();
  }

  return source && <RefreshControl refreshing={refreshing} onRefresh={pull} />;
}
