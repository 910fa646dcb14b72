import { FennikBaseUrl } from '@/core/http/baseUrls';
import { bearerHeader } from '@/core/http/bearerHeader';
import { plainHttp } from '@/core/http/plainHttp';
import { readFailure } from '@/core/http/readFailure';

import { getAccountEpoch } from './accountEpoch';
import { isTokenExpired } from './jwt';
import { leaveAuthBreadcrumb } from './leaveAuthBreadcrumb';
import { readRenewedTokens } from './readRenewedTokens';
import { forgetReportedAuthFailures } from './reportAuthFailure';
import { getUserToken, peekAuthToken, setSessionToken } from './sessionTokens';
import type { SessionTokens } from './storedSession';

const REFRESH_TIMEOUT_MS = 12_000;

/** "superseded": the member switched account or signed out while the request was under way. */
type RefreshOutcome = 'renewed' | 'failed' | 'superseded';

/** A session's one attempt. Callers share it while it runs; afterwards it stands for a failure. */
let attempt: Promise<RefreshOutcome> | undefined;

async function requestFreshTokens({ token, refreshToken }: SessionTokens): Promise<SessionTokens | null> {
  try {
    const answer = await plainHttp.post<unknown>(
      `${FennikBaseUrl}auth/access-refresh-token`,
      { refreshToken },
      {
        headers: { Accept: 'application/json', ...bearerHeader(token) },
        timeout: REFRESH_TIMEOUT_MS,
        responseType: 'json',
        transitional: { silentJSONParsing: false },
      },
    );
    const { token: fresh, refreshToken: freshRefreshToken } = readRenewedTokens(answer.data);
    const verdict = { usable: fresh !== null, expired: isTokenExpired(fresh), sameAsSent: fresh === token };
    if (fresh && !verdict.expired && !verdict.sameAsSent)
      return { token: fresh, refreshToken: freshRefreshToken ?? refreshToken };
    leaveAuthBreadcrumb('silentRefresh:no-op', 'warning', verdict);
  } catch (error) {
    const { status = 0, message } = readFailure(error);
    if (status >= 300) leaveAuthBreadcrumb('silentRefresh:rejected', 'warning', { status });
    else leaveAuthBreadcrumb('silentRefresh:threw', 'warning', { message });
  }
  return null;
}

async function refresh(): Promise<RefreshOutcome> {
  const epoch = getAccountEpoch();
  const sent = await getUserToken();
  if (!sent?.refreshToken) return 'failed';

  const fresh = await requestFreshTokens(sent);
  if (getAccountEpoch() !== epoch || peekAuthToken() !== sent.token) return 'superseded';
  if (!fresh) return 'failed';

  await setSessionToken(fresh.token, fresh.refreshToken);
  leaveAuthBreadcrumb('silentRefresh:ok', 'info');
  return 'renewed';
}

export function refreshOnce(): Promise<RefreshOutcome> {
  if (attempt) return attempt;
  const started = refresh().finally(() => {
    if (attempt === started) attempt = Promise.resolve('failed');
  });
  attempt = started;
  return started;
}

/** True when the session was renewed. A success does not earn another attempt; only a new sign-in does. */
export const trySilentRefresh = async () => (await refreshOnce()) === 'renewed';

export function resetSilentRefreshGuard() {
  attempt = undefined;
  forgetReportedAuthFailures();
}
