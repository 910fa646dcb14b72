import { useIsFocused } from '@react-navigation/native';

import { fetchLiveViewers } from '@/calls/live/liveApi';
import { useInterval } from '@/lib/useInterval';
import { useLoad } from '@/lib/useLoad';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';

const POLL_MS = 10_000;

/** Who watches a live, read anew each time `enabled` turns true, and again and again while it shows. */
export function useLiveViewers(liveId: string, enabled = true, intervalMs = POLL_MS) {
  const isFocused = useIsFocused();
  const opening = useOpeningKey(enabled);
  const hasBegun = enabled || opening > 0;
  const load = useLoad(hasBegun ? ['live-viewers', liveId, opening] : null, (signal) =>
    fetchLiveViewers(liveId, signal),
  );
  useInterval(load.reload, enabled && isFocused ? intervalMs : null);
  return load;
}
