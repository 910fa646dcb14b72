import { getStrings } from '@/i18n/useStrings';
import { useOnChange } from '@/lib/useOnChange';
import { RefreshControl } from '@/ui/primitives';
import { toast } from '@/ui/toast';

export interface Refreshable {
  refreshing: boolean;
  error?: unknown;
  /** In place of `error`, which a `useLoad` whose error is read asks for less often. */
  isBehind?: boolean;
  refresh: () => unknown;
}

/** Pull to refresh for a `useLoad` or `usePagedList` result. A failed pull leaves the old content, so it says so. */
export function useRefreshControl(source: Refreshable | undefined, onRefresh?: () => void) {
  const refreshing = source?.refreshing ?? false;
  useOnChange(refreshing, () => {
    if (!refreshing && (source?.isBehind ?? source?.error)) toast.show(getStrings().loadFailed);
  });

  function pull() {
    onRefresh?.();
    void source?.refresh();
  }

  return source && <RefreshControl refreshing={refreshing} onRefresh={pull} />;
}
