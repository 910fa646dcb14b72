import { readFailure } from '@/core/http/readFailure';
import { readCodeInMessage, readServerText } from '@/core/http/readServerText';
import { readRecord, readText } from '@/lib/read';

export const NO_SESSION = 'NO_SESSION';
export const OFFLINE = 'OFFLINE';
export const CANCELED = 'CANCELED';
export const WRONG_TYPE = 'DIGITAL_FILE_TYPE';
export const TOO_BIG = 'DIGITAL_FILE_TOO_BIG';

export class DigitalFileError extends Error {
  override name = 'DigitalFileError';
  readonly code: string | undefined;
  readonly status: number | undefined;

  constructor(message: string, code: string | undefined, status?: number) {
    super(message);
    this.code = code;
    this.status = status;
  }
}

export function toDigitalFileError(error: unknown): DigitalFileError {
  const { status, body } = readFailure(error);
  if (status === undefined || status >= 500) return new DigitalFileError(OFFLINE, OFFLINE, status);

  const nested = readRecord(body.message);
  const code =
    readText(body.code) ??
    readText(nested.code) ??
    readCodeInMessage(body.message) ??
    (status === 413 ? TOO_BIG : undefined);
  const message =
    readServerText(nested.message ?? body.message ?? body.error) ??
    readText(readRecord(error).message) ??
    'Error';
  return new DigitalFileError(message, code, status);
}
