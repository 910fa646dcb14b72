import { readFailure } from '@/core/http/readFailure';
import { readServerText } from '@/core/http/readServerText';
import { getStrings } from '@/i18n/useStrings';
import { readRecord, readText } from '@/lib/read';

/** A request that the marketplace refused. The message is the server's explanation. */
export class CheckoutError extends Error {
  override name = 'CheckoutError';
  readonly status: number;
  readonly code?: string;

  constructor(message: string, status: number, code?: string) {
    super(message);
    this.status = status;
    this.code = code;
  }
}

export function toCheckoutError(cause: unknown): Error {
  const { status, body } = readFailure(cause);
  if (status === undefined || status >= 500) return new Error(getStrings().paymentsUnreachable, { cause });
  const message = readServerText(body.message ?? body.error) ?? readText(readRecord(cause).message);
  return new CheckoutError(message ?? 'Error', status, readText(body.code));
}

/** The code and the words of anything that was thrown; empty where it has none. */
export function readRefusal(error: unknown) {
  const { code, message } = readRecord(error);
  return { code: readText(code) ?? '', message: readText(message) ?? '' };
}
