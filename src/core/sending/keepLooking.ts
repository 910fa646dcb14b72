import { delay } from 'es-toolkit';

import { mayStillRun } from '@/core/http/readFailure';
import { endWithAccount } from '@/lib/endWithAccount';

/** So long after a time-out a slow server may still come to what it was sent. Its gateway gives up by then. */
const STILL_COMES_MS = 15_000;
const BETWEEN_LOOKS_MS = 3000;

/** After a switch of the account nobody goes on looking. */
const { wait } = endWithAccount({ wait: delay });

/** For `keepLooking`, as soon as a try has failed. */
export const timeOfTimeout = (error: unknown) => (mayStillRun(error) ? Date.now() : undefined);

/** As it stands while a try is on its way: the app may end before it fails, or its member leave. */
export const timeIfCutOff = () => Date.now() + STILL_COMES_MS;

/** Looks for what was sent: once, or until a slow server can hardly come to it any more. `timedOutAt` is of the last try. */
export async function keepLooking<Found>(
  look: () => Promise<Found | undefined>,
  timedOutAt = -Infinity,
): Promise<Found | undefined> {
  const since = Date.now() - timedOutAt;
  // The phone's clock may have been put back meanwhile.
  const left = since < -STILL_COMES_MS ? 0 : STILL_COMES_MS - since;
  const found = await look();
  if (found !== undefined || left <= 0) return found;
  await wait(Math.min(left, BETWEEN_LOOKS_MS));
  return keepLooking(look, timedOutAt);
}
