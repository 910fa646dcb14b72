/**
 * Races an operation against a 15-second limit and reports slowness after 8 seconds; however the
 * race ends, both timers are cleared and the slow flag is reset.
 */
const SLOW_AFTER_MS = 8000;
const GIVE_UP_AFTER_MS = 15_000;

/** Stops waiting for an operation, which itself goes on. */
export function withStepLimit<Result>(
  operation: Promise<Result>,
  label: string,
  onSlow: (isSlow: boolean) => void,
): Promise<Result> {
  const timers = [setTimeout(() => onSlow(true), SLOW_AFTER_MS)];
  const limit = new Promise<never>((_, reject) => {
    timers.push(setTimeout(() => reject(new Error(`TIMEOUT_${label}`)), GIVE_UP_AFTER_MS));
  });

  return Promise.race([operation, limit]).finally(() => {
    timers.forEach(clearTimeout);
    onSlow(false);
  });
}
