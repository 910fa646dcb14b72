/*
 * Posts an empty body to the server to record that the member has a backup, and reads back when
 * that was confirmed and whether it already had been. A failure is first turned into an `Error`
 * with a telling message, then reported and thrown again, so callers still have to handle it.
 */
import { FennikBaseUrl } from '@/core/http/baseUrls';
import { bearerHeader } from '@/core/http/bearerHeader';
import { plainHttp } from '@/core/http/plainHttp';
import { readFailure } from '@/core/http/readFailure';
import { getAuthTokenAsync } from '@/core/session/sessionTokens';
import { readRecord, readText, unwrapData, type UnknownRecord } from '@/lib/read';
import { crashReporter } from '@/platform/crashReporter';

const TIMEOUT_MS = 15_000;
const REPORTED_BODY_LENGTH = 500;
const url = `${FennikBaseUrl}user/me/backup-completed`;
const tags = { feature: 'wallet.backup.confirm', transport: 'fetch' };

export interface BackupAnswer {
  backupCompletedAt?: string;
  alreadyConfirmed: boolean;
}

/**
 * Reports the server's answer and also builds the error to throw. A 409 whose message is "Busy"
 * becomes "backup-completed HTTP 409: Busy"; the `error` field serves only when there is no
 * message.
 */
function reportRefusal(status: number, body: UnknownRecord): Error {
  const headline = `backup-completed HTTP ${status}`;
  crashReporter.captureMessage(headline, {
    level: 'warning',
    tags: { ...tags, status: String(status) },
    extra: {
      status,
      serverMessage: body.message,
      serverError: body.error,
      bodySlice: JSON.stringify(body).slice(0, REPORTED_BODY_LENGTH),
    },
  });
  return new Error(`${headline}: ${readText(body.message) ?? readText(body.error) ?? '(no server message)'}`);
}

/**
 * The status is checked first, because an answer from the server says more than the kind of
 * failure. A timeout gets the name "AbortError", which the `isAbort` tag below depends on.
 */
function toNoticeError(error: unknown): Error {
  const { kind, status, body, message } = readFailure(error);
  if (status !== undefined) return reportRefusal(status, body);
  if (kind === 'timeout') return Object.assign(new Error('Aborted'), { name: 'AbortError' });
  return error instanceof Error ? error : new Error(message);
}

/** Tells the server only that the phrase was written down. It stays outside the session, so a 401 signs nobody out. */
export async function markBackupCompleted(): Promise<BackupAnswer> {
  const headers = {
    ...bearerHeader(await getAuthTokenAsync()),
    'Content-Type': 'application/json',
    Accept: 'application/json',
  };
  crashReporter.addBreadcrumb({
    category: tags.feature,
    level: 'info',
    message: 'markBackupCompleted attempt',
    data: { url, transport: tags.transport },
  });

  try {
    const { data } = await plainHttp.post<unknown>(url, {}, { headers, timeout: TIMEOUT_MS });
    // Read field by field, since the answer is untyped. Only a literal true counts as already
    // confirmed; the text "true" does not.
    const answer = readRecord(unwrapData(data));
    return {
      backupCompletedAt: readText(answer.backupCompletedAt),
      alreadyConfirmed: answer.alreadyConfirmed === true,
    };
  } catch (cause) {
    // A refusal is reported twice: as a warning with the body while it is converted here, then as
    // an exception below.
    const error = toNoticeError(cause);
    crashReporter.captureException(error, {
      tags: { ...tags, errorName: error.name || 'unknown', isAbort: String(error.name === 'AbortError') },
      extra: { message: error.message, url },
    });
    throw error;
  }
}
