import { noop, retry } from 'es-toolkit';

const LONGEST_PAUSE_MS = 10_000;

const pauseAfter = (failures: number) => Math.min(1000 * 2 ** failures, LONGEST_PAUSE_MS);

/**
 * Looks up what was missed without a line. The first answers after an outage are easily lost as well, and whoever does
 * not hear of the end stays in a room that opened anew for them.
 */
export const untilTold = <Told>(lookUp: () => Promise<Told>, mustKnow: () => boolean) =>
  retry(lookUp, { delay: pauseAfter, shouldRetry: mustKnow }).catch(noop);
