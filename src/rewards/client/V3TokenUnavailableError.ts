import { CodedError } from '@/core/http/CodedError';

/** No request was made. It says nothing about the session, so a caller may try again. */
export class V3TokenUnavailableError extends CodedError {
  override name = 'V3TokenUnavailableError';
  readonly isV3TokenUnavailable = true;
  readonly endpoint: string;

  constructor(endpoint: string) {
    super(`v3 ${endpoint}: auth token not available yet`, { code: 'missing_token', status: 0 });
    this.endpoint = endpoint;
  }
}
