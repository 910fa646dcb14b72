/*
 * Sends a rewards request with a bearer token and decides what a refusal means for the session.
 * The call waits for a token and sends; on a 401 it first asks whether the session itself is
 * refused. If not, it ends as a 503 and the session stays; if so, the failure is handled and the
 * request repeated at most once, with a renewed token. Both sends and the check between them go
 * through `forMember`, which looks at the account again after the wait.
 */
import type { QueryParams } from '@/core/http/apiClient';
import { CodedError } from '@/core/http/CodedError';
import { plainHttp } from '@/core/http/plainHttp';
import { isAccountSwitching } from '@/core/session/accountEpoch';
import { AuthFailureError, parseAuthFailureCode } from '@/core/session/AuthFailureError';
import { handleAuthFailure } from '@/core/session/handleAuthFailure';
import { isSessionRefused } from '@/core/session/isSessionRefused';
import { reportAuthFailure } from '@/core/session/reportAuthFailure';
import { getAuthTokenAsync, peekAuthToken } from '@/core/session/sessionTokens';
import { env } from '@/env';
import { watchAccount } from '@/lib/accountChange';
import { parseJson, unwrapData } from '@/lib/read';

import { V3TokenUnavailableError } from './V3TokenUnavailableError';
import { waitForV3Token } from './waitForV3Token';

const PLANE = 'v3';
const UNAUTHORIZED = 401;
const DEFAULT_TIMEOUT_MS = 15_000;

interface V3Options {
  method?: 'GET' | 'POST';
  params?: QueryParams;
  body?: unknown;
  timeoutMs?: number;
}

function send(
  url: string,
  token: string,
  { method, params, body, timeoutMs = DEFAULT_TIMEOUT_MS }: V3Options,
) {
  // With `validateStatus` null a 401 or a 500 resolves just as a 200 does, which `v3Request` needs
  // to read the status itself.
  return plainHttp.request<string>({
    url,
    method,
    params,
    data: body,
    timeout: timeoutMs,
    headers: { Authorization: `Bearer ${token}`, Accept: 'application/json' },
    responseType: 'text',
    validateStatus: null,
  });
}

/**
 * A call of the rewards API, answering the unwrapped body. It stays outside the shared client because
 * this service also refuses valid tokens, and only the main API's word may end a session.
 */
export async function v3Request(path: string, options: V3Options = {}): Promise<unknown> {
  const endpoint = `/v3/${path}`;
  const url = env.rewardsBaseUrl + path;
  const token = await waitForV3Token();
  if (!token) {
    reportAuthFailure({ plane: PLANE, endpoint, code: 'missing_token', status: 0, token });
    throw new V3TokenUnavailableError(endpoint);
  }

  // Taken once the token is there, so later checks compare with the account this request is sent
  // for.
  const isSameMember = watchAccount();
  /** For the next member a request neither succeeds nor fails. Until somebody signs in, it fails. */
  const forMember = async <T>(request: Promise<T>) => {
    // Waits for the end without throwing, so the account is checked before either a result or an
    // error is passed on.
    await Promise.allSettled([request]);
    if (isSameMember()) return request;
    if (peekAuthToken() === null) throw new AuthFailureError('stale_session', PLANE, endpoint, UNAUTHORIZED);
    return new Promise<never>(() => {});
  };
  const ask = (bearer: string) => forMember(send(url, bearer, options));

  let answer = await ask(token);
  if (answer.status === UNAUTHORIZED) {
    const code = parseAuthFailureCode(parseJson(answer.data), true);
    if (!(await forMember(isSessionRefused(token)))) {
      const message = `v3 ${endpoint} rejected a valid session (${code})`;
      throw new CodedError(message, { code: 'v3_auth_unavailable', status: 503 });
    }
    // This must finish before the token is read again. It doesn't run through `forMember`, so the
    // account is checked once more before a renewed token is picked up.
    await handleAuthFailure({ plane: PLANE, endpoint, code, status: UNAUTHORIZED, token });
    // Of several calls that meet the 401 together only one renews the session, for all of them.
    const renewedToken = isSameMember() && !isAccountSwitching() ? await getAuthTokenAsync() : null;
    // The same token would only be refused again. Without a second request `answer` is still the
    // first 401, and the next line throws.
    if (renewedToken && renewedToken !== token) answer = await ask(renewedToken);
    if (answer.status === UNAUTHORIZED) throw new AuthFailureError(code, PLANE, endpoint, UNAUTHORIZED);
  }

  const { status, data } = answer;
  // A 2xx body that isn't JSON rejects here, while an unreadable error body below just becomes
  // null.
  if (status >= 200 && status < 300) return unwrapData(JSON.parse(data));
  const error = new Error(`v3 ${endpoint} failed: HTTP ${status}`);
  throw Object.assign(error, { status, response: { status, data: parseJson(data) ?? null } });
}
