/** Whether `at` is less than `windowMs` ago. A moment in the future is not: the clock was set back. */
export function isWithin(at: number, windowMs: number, now = Date.now()): boolean {
  return now >= at && now - at < windowMs;
}
