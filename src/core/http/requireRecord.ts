import { isRecord, type UnknownRecord } from '@/lib/read';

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

/** What every client does to a success, which may be a text or a list: only a gateway's page is a failure. */
export function refusePage(answer: unknown): unknown {
  if (typeof answer === 'string' && answer.trimStart().startsWith('<')) throw unreadable();
  return answer;
}
