import { readFailure } from '@/core/http/readFailure';

/**
 * Sends a small choice, such as a heart, once more after a dropped line: its member soon goes on, and would not see it
 * undone. `isOpen` tells whether it is still to be done.
 */
export async function againAfterDrop<Answer>(
  send: () => Promise<Answer>,
  isOpen: () => boolean | Promise<boolean> = () => true,
): Promise<Answer> {
  try {
    return await send();
  } catch (error) {
    if (readFailure(error).kind !== 'offline' || !(await isOpen())) throw error;
    return send();
  }
}
