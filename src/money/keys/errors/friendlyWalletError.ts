/*
 * Turns whatever was thrown into words for the member and sends a report of it on the way. The
 * error is read both as a thrown object and as an HTTP failure, and the two readings are handed
 * together to `viewOfFailure`, which picks the wording.
 */
import { readFailure } from '@/core/http/readFailure';
import { isRecord, readRecord, readText } from '@/lib/read';
import { crashReporter } from '@/platform/crashReporter';

import { viewOfFailure, type WalletErrorView } from './walletErrorRules';

const REPORTED_BODY_LENGTH = 1000;

interface WalletErrorContext {
  /** The symbol of the token being moved. */
  token?: string;
  /**
   * Goes into the report only and has no influence on the wording.
   */
  flow?: string;
}

function report(error: unknown, { token = 'unknown', flow = 'unknown' }: WalletErrorContext) {
  const { status, serverMessage, body } = readFailure(error);
  // Taken from the response itself, so that a body which is not an object, such as an error page,
  // is reported as it came. An object is cut to 1000 characters of JSON.
  const sent = readRecord(readRecord(error).response).data;
  crashReporter.captureException(error, {
    tags: { component: 'walletErrors', token, flow },
    extra: {
      backendMessage: serverMessage,
      backendMessageField: ['message', 'error'].find((field) => body[field]) ?? 'none',
      responseBody: isRecord(sent) ? JSON.stringify(sent).slice(0, REPORTED_BODY_LENGTH) : sent,
      httpStatus: status,
    },
  });
}

/** Reports the failure and words it for the member. Call it once for each failure, never while drawing. */
export function friendlyWalletErrorRich(error: unknown, context: WalletErrorContext = {}): WalletErrorView {
  report(error, context);
  const thrown = readRecord(error);
  const { status, serverMessage, body } = readFailure(error);
  // `code` is what the server said, while `transportCode` is the thrown error's own, such as
  // ECONNABORTED.
  return viewOfFailure({
    message: readText(thrown.message) ?? '',
    shortMessage: readText(thrown.shortMessage) ?? '',
    name: readText(thrown.name),
    transportCode: readText(thrown.code),
    status,
    code: serverMessage,
    detail: readRecord(body.data),
    token: context.token,
  });
}

/**
 * Reports as well, so use either this or the rich form for one failure, not both.
 */
export const friendlyWalletError = (error: unknown, context?: WalletErrorContext) =>
  friendlyWalletErrorRich(error, context).body;
