import { isRecord, readList, type UnknownRecord } from '@/lib/read';

import { CodedError } from './CodedError';

const unreadable = () => new CodedError('ERROR', { kind: 'unreadable', status: 200 });

/**
 * Reads a success of a client that is not made with `createCodedApi`. One that is no record, such as a gateway's
 * page, is a failure after which the work may have been done.
 */
export function requireRecord(answer: unknown): UnknownRecord {
  if (!isRecord(answer)) throw unreadable();
  return answer;
}

/**
 * Reads a list for whoever concludes something from what it lacks: what is gone, or not there yet. Unlike `readList`, it
 * does not take an answer without the list for an empty one.
 */
export function requireList<Item>(
  value: unknown,
  readItem: (item: unknown) => Item | null | undefined,
): Item[] {
  if (!Array.isArray(value)) throw unreadable();
  return readList(value, readItem);
}

/** What every client does to a success, which may be a text or a list: only a gateway's page is a failure. */
export function refusePage(answer: unknown): unknown {
  if (typeof answer === 'string' && answer.trimStart().startsWith('<')) throw unreadable();
  return answer;
}
