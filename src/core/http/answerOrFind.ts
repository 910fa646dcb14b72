import { isRefusal } from './readFailure';

/** How far the time that was known may have been ahead of the server's. */
const CLOCK_DIFFERENCE_MS = 60_000;

/**
 * The answer to work that must not be done twice. When none came, the work may have been done all the same: what `find`
 * then sees of it takes the answer's place. Otherwise it fails as it did.
 */
export async function answerOrFind<Answer, Found>(
  sent: Promise<Answer>,
  find: () => Promise<Found | undefined>,
): Promise<Answer | Found> {
  try {
    return await sent;
  } catch (error) {
    const found = isRefusal(error) ? undefined : await find().catch(() => undefined);
    if (found === undefined) throw error;
    return found;
  }
}

/** Tells, for such a `find`, what was made by the work from what is older. `sentAt` is a `serverNow()`. */
export const isMadeSince = (sentAt: number, createdAt = '') =>
  Date.parse(createdAt) > sentAt - CLOCK_DIFFERENCE_MS;
