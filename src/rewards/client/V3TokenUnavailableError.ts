/** No request was made. It says nothing about the session, so a caller may try again. */
export class V3TokenUnavailableError extends Error {
  override name = 'V3TokenUnavailableError';
  readonly isV3TokenUnavailable = true;
  readonly code = 'missing_token';
  readonly status = 0;
  readonly endpoint: string;

  constructor(endpoint: string) {
    super(`v3 ${endpoint}: auth token not available yet`);
    this.endpoint = endpoint;
  }
}
