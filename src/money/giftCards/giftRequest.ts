/*
 * Sends gift-card calls through mainApi under one path prefix and one timeout, unwraps the data of
 * the answer and turns a failed request into an error that can be shown. Callers can tell a
 * refusal, a GiftError with its status, from an outage, a plain Error.
 */
import { mainApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { readServerText } from '@/core/http/readServerText';
import { getStrings } from '@/i18n/useStrings';
import { readRecord, readText, unwrapData } from '@/lib/read';

const ROOT = 'giftcards/';
const OPTIONS = { timeoutMs: 30_000 };

/** A refusal of the gift-card service. Its message is the service's text or code. */
export class GiftError extends Error {
  override name = 'GiftError';
  readonly status: number;

  constructor(message: string, status: number) {
    super(message);
    this.status = status;
  }
}

function toGiftError(cause: unknown): Error {
  const { status, body } = readFailure(cause);
  // Without a status, or from 500 up, the service has not judged the request: 503 gives the
  // general text, 409 goes on to a GiftError.
  if (status === undefined || status >= 500) return new Error(getStrings().paymentsUnreachable, { cause });

  const message = readServerText(body.error ?? body.message) ?? readText(readRecord(cause).message);
  return new GiftError(message ?? 'Errore', status);
}

/**
 * The failure handler is the second argument of then, so an error thrown by unwrapData itself does
 * not pass through toGiftError.
 */
const answerOf = (request: Promise<unknown>) =>
  request.then(unwrapData, (error: unknown) => {
    throw toGiftError(error);
  });

export const giftRequest = {
  get: (path: string) => answerOf(mainApi.get(ROOT + path, OPTIONS)),
  post: (path: string, body?: object) => answerOf(mainApi.post(ROOT + path, body, OPTIONS)),
};
