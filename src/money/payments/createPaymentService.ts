import { createCodedApi, type CodedError, type RefusalReader } from '@/core/http/createCodedApi';
import { readFailure } from '@/core/http/readFailure';
import { readRecord, readText } from '@/lib/read';

type Reader<Answer> = (data: unknown) => Answer | undefined;

const readPaymentRefusal: RefusalReader = (cause) => {
  const { status = 0, body } = readFailure(cause);
  if (status === 0 || status >= 500) return { code: 'UNREACHABLE', status };
  const said = body.error ?? body.message;
  const code = readText(Array.isArray(said) ? said.join(', ') : said) ?? readText(readRecord(cause).message);
  return { code, status, args: body.args ?? body.data };
};

/** A coded API whose answers must be readable: nobody may be asked to pay to details that were not. */
export function createPaymentService(root: string, Failure: typeof CodedError) {
  const api = createCodedApi(root, Failure, readPaymentRefusal);

  function required<Answer>(answer: Answer | undefined): Answer {
    if (answer === undefined) throw new Failure('ERROR', 200);
    return answer;
  }

  return {
    get: async <Answer>(path: string, read: Reader<Answer>) => required(read(await api.get(path))),
    post: async <Answer>(path: string, body: object, read: Reader<Answer>) =>
      required(read(await api.post(path, body))),
  };
}
