import { shortId } from '@/lib/phoneIds';

/** Nothing has gone out under these yet. After a restart nobody knows, so none is among them. */
const unused = new Set<string>();

/** Matches a queued message with its saved form. It is never parsed, and guards nothing. */
export function newClientId(): string {
  const id = `c${shortId()}`;
  unused.add(id);
  return id;
}

/** Whether a message may have gone out under the id before. From now on one may. */
export const mayBeUsed = (clientId: string) => !unused.delete(clientId);
