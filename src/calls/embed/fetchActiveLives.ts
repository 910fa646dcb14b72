/*
 * Asks the server for the lives on air and reads the unwrapped answer entry by entry into typed
 * records, giving up after ten seconds.
 */
import { mainApi } from '@/core/http/apiClient';
import { readId, readList, readRecord, readText, unwrapData } from '@/lib/read';

const TIMEOUT_MS = 10_000;

/** A live on air. */
export interface LiveBroadcast {
  id: string;
  title?: string;
  host: { id?: string; username: string; avatarUrl?: string };
}

function readLive(value: unknown): LiveBroadcast | undefined {
  const live = readRecord(value);
  const id = readId(live.id);
  const { id: hostId, username, avatarUrl } = readRecord(live.host);
  // An entry without an id gives undefined. A host without a username gets an empty string, since
  // the type demands one.
  return id
    ? {
        id,
        title: readText(live.title),
        host: { id: readId(hostId), username: readText(username) ?? '', avatarUrl: readText(avatarUrl) },
      }
    : undefined;
}

export async function fetchActiveLives(signal?: AbortSignal): Promise<LiveBroadcast[]> {
  return readList(unwrapData(await mainApi.get('live/active', { timeoutMs: TIMEOUT_MS, signal })), readLive);
}
