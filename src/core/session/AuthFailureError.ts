import { CodedError } from '@/core/http/CodedError';
import { readOneOf, readRecord } from '@/lib/read';

export const AUTH_FAILURE_CODES = ['stale_session', 'missing_token'] as const;

export type AuthFailureCode = (typeof AUTH_FAILURE_CODES)[number];

export interface AuthFailure {
  /** The client that saw the failure; "platform" is the shared one. */
  plane: string;
  endpoint: string;
  code: AuthFailureCode;
  /** 0 when no request could be made. */
  status: number;
  /** The token that the request carried. */
  token: string | null;
}

/** What a client with a back end of its own throws when the session is lost. */
export class AuthFailureError extends CodedError {
  override name = 'AuthFailureError';
  readonly isAuthFailure = true;
  readonly plane: string;
  readonly endpoint: string;

  constructor(code: AuthFailureCode, plane: string, endpoint: string, status: number) {
    super(`auth_failure:${code} ${plane} ${endpoint} (${status})`, { code, status });
    this.plane = plane;
    this.endpoint = endpoint;
  }
}

export function isAuthFailure(value: unknown): value is AuthFailureError {
  return readRecord(value).isAuthFailure === true;
}

export function parseAuthFailureCode(body: unknown, wasTokenUsable: boolean): AuthFailureCode {
  const { code, data, error } = readRecord(body);
  const named = readOneOf(code ?? readRecord(data).code ?? readRecord(error).code, AUTH_FAILURE_CODES);
  return named ?? (wasTokenUsable ? 'stale_session' : 'missing_token');
}
