import { mainApi } from '@/core/http/apiClient';
import { readRecord, unwrapData } from '@/lib/read';
import { requirePosition } from '@/maps/places/devicePosition';

export const LIVE_DURATIONS = [900, 3600, 28_800] as const;
const START_TIMEOUT_MS = 20_000;

/** @provisional It sends the first position, and tracks none after it. */
export async function startSharing(conversationId: string, durationSec: number) {
  const body = { conversationId, durationSec, ...(await requirePosition()) };
  const answer = await mainApi.post('live-location/start', body, { timeoutMs: START_TIMEOUT_MS });
  return {
    /** The chat message that shows it, as it was sent. */
    message: readRecord(unwrapData(answer)).message,
    mode: 'foreground' as 'always' | 'foreground',
  };
}
