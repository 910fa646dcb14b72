import { readFailure } from './readFailure';
import { readCodeInMessage } from './readServerText';

/** The server's own words for a failure, unless they are only a code. */
export function serverWords(error: unknown): string | undefined {
  const { serverMessage } = readFailure(error);
  return readCodeInMessage(serverMessage) ? undefined : serverMessage;
}
