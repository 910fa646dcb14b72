import { isRecord, type UnknownRecord } from '@/lib/read';

import { CodedError } from './CodedError';

/**
 * Reads a success of a client that is not made with `createCodedApi`. One that is no record, such as a gateway's
 * page, is a failure after which the work may have been done.
 */
export function requireRecord(answer: unknown): UnknownRecord {
  if (!isRecord(answer)) throw new CodedError('ERROR', { kind: 'unreadable', status: 200 });
  return answer;
}
