import { mainApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { readRecord, readText, unwrapData } from '@/lib/read';

const OPTIONS = { timeoutMs: 30_000 };

/** Its message and its `code` are one text: the service's code or words, or "UNREACHABLE". */
export class PaymentError extends Error {
  readonly code = this.message;
  /** 0 when no answer came. */
  readonly status: number;
  readonly args: unknown;

  constructor(code: string, status = 0, args?: unknown) {
    super(code);
    this.status = status;
    this.args = args;
  }
}

/** The code of anything that was thrown. */
export function paymentErrorCode(error: unknown): string {
  const { code, message } = readRecord(error);
  return readText(code) ?? readText(message) ?? '';
}

/** The calls of one payment service under `root`. They reject with a `ServiceError` only. */
export function createPaymentService(root: string, ServiceError: typeof PaymentError) {
  function toServiceError(cause: unknown) {
    const { status, body } = readFailure(cause);
    if (status === undefined || status >= 500) return new ServiceError('UNREACHABLE', status);
    const said = body.error ?? body.message;
    const code =
      readText(Array.isArray(said) ? said.join(', ') : said) ?? readText(readRecord(cause).message);
    return new ServiceError(code ?? 'ERROR', status, body.args ?? body.data);
  }

  async function answerOf<Answer>(request: Promise<unknown>, read: Reader<Answer>): Promise<Answer> {
    const body = await request.catch((cause: unknown) => {
      throw toServiceError(cause);
    });
    const answer = read(unwrapData(body));
    // Nobody may be asked to pay to details that could not be read.
    if (answer === undefined) throw new ServiceError('ERROR', 200);
    return answer;
  }

  return {
    get: <Answer>(path: string, read: Reader<Answer>) => answerOf(mainApi.get(root + path, OPTIONS), read),
    post: <Answer>(path: string, body: object, read: Reader<Answer>) =>
      answerOf(mainApi.post(root + path, body, OPTIONS), read),
  };
}

type Reader<Answer> = (data: unknown) => Answer | undefined;
