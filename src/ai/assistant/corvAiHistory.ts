/*
 * Keeps the member's chat in a storage record of at most thirty messages. A failed write is logged
 * and not thrown, so callers need not wait for it or catch it.
 */
import { memberRecord } from '@/core/storage/memberRecord';
import { readList } from '@/lib/read';

import { type CorvAiMessage, readCorvAiMessage } from './CorvAiMessage';

const MAX_STORED = 30;

const history = memberRecord('@cvrq_corvai_history', (json) =>
  Array.isArray(json) ? readList(json, readCorvAiMessage).slice(-MAX_STORED) : undefined,
);

const warn = (error: unknown) => console.warn('The chat with the assistant could not be stored', error);

export const loadCorvAiHistory = () => history.readOr<CorvAiMessage[]>([]);

export const clearCorvAiHistory = () => history.remove().catch(warn);

/** An answer is stored only while its question is: the chat may have been cleared meanwhile. */
export async function addToCorvAiHistory(message: CorvAiMessage, questionId?: string) {
  // With thirty stored, one more pushes out the oldest: after m0 to m30, m1 to m30 remain.
  const add = (stored: CorvAiMessage[] = []) =>
    !questionId || stored.some(({ id }) => id === questionId)
      ? [...stored, message].slice(-MAX_STORED)
      : stored;
  await history.update(add).catch(warn);
}
