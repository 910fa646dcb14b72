import { useEffect, useRef } from 'react';

import { getStrings } from '@/i18n/useStrings';
import { RefreshControl } from '@/ui/primitives';
import { toast } from '@/ui/toast';

interface Refreshable {
  refreshing: boolean;
  error: unknown;
  refresh: () => Promise<void>;
}

/** Pull to refresh for a `useLoad` or `usePagedList` result. A failed pull leaves the old content, so it says so. */
export function useRefreshControl({ refreshing, error, refresh }: Refreshable, onRefresh?: () => void) {
  const wasRefreshing = useRef(false);

  useEffect(() => {
    if (wasRefreshing.current && error) toast.show(getStrings().loadFailed);
    wasRefreshing.current = refreshing;
  }, [refreshing, error]);

  function pull() {
    onRefresh?.();
    void refresh();
  }

  return <RefreshControl refreshing={refreshing} onRefresh={pull} />;
}
