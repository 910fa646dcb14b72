/*
 * Gives digital file failures their own error class, with codes by which callers can tell the
 * causes apart.
 */
import { CodedError } from '@/core/http/CodedError';

export const OFFLINE = 'OFFLINE';
export const CANCELED = 'CANCELED';
export const WRONG_TYPE = 'DIGITAL_FILE_TYPE';
export const TOO_BIG = 'DIGITAL_FILE_TOO_BIG';

export class DigitalFileError extends CodedError {
  override name = 'DigitalFileError';
}
