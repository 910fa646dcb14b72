import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { readRecord } from '@/lib/read';

/** Its message and its `code` are one text: the bank's code, or else the transport's words. */
export class BankError extends CodedError {
  override name = 'BankError';
}

/** The bank that keeps the members' euro accounts. An answer without `data` answers nothing. */
export const bankApi = createCodedApi({
  root: 'bank/',
  Failed: BankError,
  unwrap: (body) => readRecord(body).data,
  words: ['error'],
});
