// Analytics never troubles the member: what cannot be sent waits in the queue, or is lost.
import { delay, noop } from 'es-toolkit';

import { watchAccount } from '@/lib/accountChange';
import { isWithin } from '@/lib/isWithin';

import { postEvents, postSession } from './analyticsApi';
import { analyticsChoice, clearQueue, hasQueuedEvents, takeBatch } from './eventQueue';

const RETRY_AFTER_MS = 3000;
const FIRST_REST_MS = 30_000;
const LONGEST_REST_MS = 15 * 60_000;

/** The marks belong to the session, so a request that never ends cannot hold up the next one. */
interface Session {
  id?: string;
  opening?: Promise<void>;
  /** After it could not be opened: since when, and for how long, the service is left alone. */
  rest?: { since: number; forMs: number };
  isFlushing?: boolean;
}

let current: Session = {};

const maySend = () => analyticsChoice.get() === 'on';

function open(session: Session): Promise<void> {
  const forMs = Math.min(session.rest ? session.rest.forMs * 2 : FIRST_REST_MS, LONGEST_REST_MS);
  session.opening ??= postSession()
    .then(
      (id) => void (session.id = id),
      () => void (session.rest = { since: Date.now(), forMs }),
    )
    .finally(() => (session.opening = undefined));
  return session.opening;
}

async function sendBatch(sessionId: string, token?: string | null) {
  const events = takeBatch();
  const isSameAccount = watchAccount();
  try {
    await postEvents(sessionId, events, token);
  } catch {
    await delay(RETRY_AFTER_MS);
    // After a change of account, the retry would carry the next member's token.
    if (maySend() && isSameAccount()) await postEvents(sessionId, events).catch(noop);
  }
}

/** Sends one batch. What remains waits for the next trigger. */
export async function flush() {
  const session = current;
  if (!maySend() || session.isFlushing || !hasQueuedEvents()) return;
  if (session.rest && !session.id && isWithin(session.rest.since, session.rest.forMs)) return;
  session.isFlushing = true;
  if (!session.id) await open(session);
  if (session.id && session === current) await sendBatch(session.id);
  session.isFlushing = false;
}

/** Forgets the session and, unless analytics is off, opens another for what is queued. */
export async function renewSession() {
  const session: Session = {};
  current = session;
  if (!maySend()) return;
  await open(session);
  if (session.id) await flush();
}

/** No event of a member who leaves may go out under the session, or with the token, of the next one. */
export function closeAnalyticsSession(token?: string | null) {
  if (maySend() && current.id && hasQueuedEvents()) void sendBatch(current.id, token);
  clearQueue();
  current = {};
}

export function resetAnalyticsSession() {
  closeAnalyticsSession();
  void renewSession();
}
