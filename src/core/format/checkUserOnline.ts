const ONLINE_WINDOW_MS = 120_000;

export function checkUserOnline(lastSeen?: string | number | Date | null): boolean {
  return Date.now() - new Date(lastSeen ?? NaN).getTime() <= ONLINE_WINDOW_MS;
}
