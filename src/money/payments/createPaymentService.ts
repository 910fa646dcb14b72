/*
 * Builds the client of a payment service from its root path and its own error class. A request
 * goes through the coded API and its answer through the caller's reader; when the reader returns
 * undefined, the call fails with that error class instead of returning.
 */
import { createCodedApi, type CodedError, type RefusalReader } from '@/core/http/createCodedApi';
import { isRefusal, readFailure } from '@/core/http/readFailure';
import { readServerText } from '@/core/http/readServerText';
import { readRecord, readText } from '@/lib/read';

type Reader<Answer> = (data: unknown) => Answer | undefined;

export const readPaymentRefusal: RefusalReader = (cause) => {
  const { status = 0, body } = readFailure(cause);
  if (!isRefusal(cause)) return { code: 'UNREACHABLE', status };
  // The body's own code comes first, and the message of the cause is the last resort.
  const code = readServerText(body.error ?? body.message) ?? readText(readRecord(cause).message);
  return { code, status, args: body.args ?? body.data };
};

/** A coded API whose answers must be readable: nobody may be asked to pay to details that were not. */
export function createPaymentService(root: string, Failure: typeof CodedError) {
  const api = createCodedApi(root, Failure, readPaymentRefusal);

  function required<Answer>(answer: Answer | undefined): Answer {
    // The status is 200 because the request itself succeeded and only its answer could not be
    // read.
    if (answer === undefined) throw new Failure('ERROR', 200);
    return answer;
  }

  return {
    get: async <Answer>(path: string, read: Reader<Answer>) => required(read(await api.get(path))),
    post: async <Answer>(path: string, body: object, read: Reader<Answer>) =>
      required(read(await api.post(path, body))),
  };
}
