import { fetchLiveViewers } from '@/calls/live/liveApi';
import { usePolling } from '@/core/usePolling';
import { useLoad } from '@/lib/useLoad';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';

const POLL_MS = 10_000;

/** Who watches a live, read anew each time `enabled` turns true, and again and again while it shows. */
export function useLiveViewers(liveId: string, enabled = true, intervalMs = POLL_MS) {
  const opening = useOpeningKey(enabled);
  const hasBegun = enabled || opening > 0;
  const load = useLoad(hasBegun ? ['live-viewers', liveId, opening] : null, (signal) =>
    fetchLiveViewers(liveId, signal),
  );
  usePolling(load, enabled ? intervalMs : null);
  return load;
}
