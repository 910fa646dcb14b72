import { readFailure } from '@/core/http/readFailure';

/**
 * Sends something small, such as a follow, once more after a dropped line: its member soon goes on, and would not see it
 * undone. It does no harm when it arrives twice.
 */
export async function againAfterDrop<Answer>(send: () => Promise<Answer>): Promise<Answer> {
  try {
    return await send();
  } catch (error) {
    if (readFailure(error).kind !== 'offline') throw error;
    return send();
  }
}
