/*
 * Tells whether someone was seen within the last two minutes, by the server's clock.
 */
import { serverNow } from '@/core/http/serverClock';

const ONLINE_WINDOW_MS = 120_000;

export function checkUserOnline(lastSeen?: string | number | Date | null): boolean {
  // A missing time becomes NaN, which fails the comparison and reads as offline; a bare null would
  // mean 1970.
  return serverNow() - new Date(lastSeen ?? NaN).getTime() <= ONLINE_WINDOW_MS;
}
