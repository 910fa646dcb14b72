import { mainApi } from '@/core/http/apiClient';
import { FennikBaseUrl } from '@/core/http/baseUrls';
import { apiPath } from '@/lib/apiPath';
import { readList, readRecord, unwrapData } from '@/lib/read';
import type { GeoPosition } from '@/maps/places/devicePosition';

import { type LiveShare, readLiveShare } from './LiveShare';

const REPORT_TIMEOUT_MS = 20_000;

/** In seconds. */
export const LIVE_DURATIONS = [900, 3600, 28_800] as const;

// The background service calls these by itself.
export const livePositionUrl = () => `${FennikBaseUrl}live-location/position`;
export const liveStopUrl = () => `${FennikBaseUrl}live-location/stop`;

function readShares(answer: unknown): LiveShare[] {
  const { list } = readRecord(unwrapData(answer));
  // Taken for an empty one, a share that still runs would count as ended.
  if (!Array.isArray(list)) throw new Error('The answer has no list of shares');
  return readList(list, readLiveShare);
}

export const conversationLiveShares = async (conversationId: string) =>
  readShares(await mainApi.get(apiPath`live-location/conversation/${conversationId}`));

export const myLiveShares = async () => readShares(await mainApi.get('live-location/mine'));

/** Whether the server runs no share of this member any more. A throttled answer says nothing about it. */
export function saysNoneRuns(answer: unknown): boolean {
  const { active, throttled } = readRecord(unwrapData(answer));
  return Array.isArray(active) && active.length === 0 && !throttled;
}

export const postLivePosition = ({ lat, lng, accuracyM }: GeoPosition) =>
  mainApi.post('live-location/position', { lat, lng, accuracyM }, { timeoutMs: REPORT_TIMEOUT_MS });

export async function startLiveShare(conversationId: string, durationSec: number, position: GeoPosition) {
  const body = { conversationId, durationSec, ...position };
  const answer = await mainApi.post('live-location/start', body, { timeoutMs: REPORT_TIMEOUT_MS });
  const started = readRecord(unwrapData(answer));
  const share = readLiveShare(started.share);
  if (!share) throw new Error('The answer has no share');
  return { message: started.message, share };
}

/** Without a message, every share of this member ends. */
export const stopLiveShare = (messageId?: string) =>
  mainApi.post('live-location/stop', messageId ? { messageId } : {});
