import { readFailure } from './readFailure';

const NOT_FOUND = 404;
const GONE = /not[\s_-]?found/i;

/** The server knows of no such thing (any more). */
export function isGone(error: unknown): boolean {
  const { status, code = '', serverMessage = '' } = readFailure(error);
  return status === NOT_FOUND || GONE.test(code) || GONE.test(serverMessage);
}

/** After a lost answer the next try finds nothing left to delete. */
export const untilGone = (deletion: Promise<unknown>): Promise<unknown> =>
  deletion.catch((error: unknown) => {
    if (!isGone(error)) throw error;
  });
