/*
 * Narrows an unknown answer to a url and token pair, or to undefined when either is missing or
 * empty.
 */
import { readRecord, readText } from '@/lib/read';

/** The leave to enter a media room. */
export interface RoomAccess {
  url: string;
  token: string;
}

export function readRoomAccess(value: unknown): RoomAccess | undefined {
  const access = readRecord(value);
  const url = readText(access.url);
  const token = readText(access.token);
  return url && token ? { url, token } : undefined;
}
