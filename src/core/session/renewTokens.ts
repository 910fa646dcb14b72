import { FennikBaseUrl } from '@/core/http/baseUrls';
import { bearerHeader } from '@/core/http/bearerHeader';
import { plainHttp } from '@/core/http/plainHttp';
import { readFailure } from '@/core/http/readFailure';
import { surelyNow } from '@/core/http/serverClock';

import { EXPIRY_SKEW_SECONDS, isTokenExpired, isUsableToken } from './jwt';
import { leaveAuthBreadcrumb } from './leaveAuthBreadcrumb';
import { readRenewedTokens } from './readRenewedTokens';
import { getUserToken, setSessionToken } from './sessionTokens';
import type { SessionTokens } from './storedSession';

const REFRESH_TIMEOUT_MS = 12_000;
/** These two ask to come back later; they say nothing about the session. */
const TRY_LATER_STATUSES = [408, 429];

/** Only "refused" means that the session is dead. "useless": an answer came, without a token that helps. */
type Renewal = SessionTokens | 'refused' | 'useless' | 'unreachable';

const running = new Map<string, Promise<Renewal>>();

/** By the refresh token that was sent. The server may retire it, so who still holds the old pair gets the new one. */
const successors = new Map<string, SessionTokens>();

let keepForAccount: (sent: SessionTokens, fresh: SessionTokens) => Promise<unknown> = async () => undefined;

/** Stores a renewed pair with its saved account, whether that is in use or not. */
export function setTokenKeeper(keep: typeof keepForAccount) {
  keepForAccount = keep;
}

const hasEnded = (token: string | null) => isTokenExpired(token, EXPIRY_SKEW_SECONDS, surelyNow());

function failureOf(error: unknown): Renewal {
  const { status = 0, message } = readFailure(error);
  if (status >= 300) leaveAuthBreadcrumb('silentRefresh:rejected', 'warning', { status });
  else leaveAuthBreadcrumb('silentRefresh:threw', 'warning', { message });
  if (status >= 200 && status < 300) return 'useless';
  const isRefusal = status >= 400 && status < 500 && !TRY_LATER_STATUSES.includes(status);
  return isRefusal ? 'refused' : 'unreachable';
}

async function ask({ token, refreshToken }: SessionTokens): Promise<Renewal> {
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
    const fresh = readRenewedTokens(answer.data);
    const verdict = {
      usable: fresh.token !== null,
      // By the clock of whoever issued it: the phone's may have been changed since the last answer.
      expired: isTokenExpired(fresh.token, EXPIRY_SKEW_SECONDS, Date.parse(String(answer.headers.date))),
      sameAsSent: fresh.token === token,
    };
    if (fresh.token && !verdict.expired && !verdict.sameAsSent)
      return { token: fresh.token, refreshToken: fresh.refreshToken ?? refreshToken };
    leaveAuthBreadcrumb('silentRefresh:no-op', 'warning', verdict);
    return 'useless';
  } catch (error) {
    return failureOf(error);
  }
}

async function renew(sent: SessionTokens, refreshToken: string): Promise<Renewal> {
  const fresh = await ask(sent);
  if (typeof fresh === 'string') return fresh;
  if (fresh.refreshToken !== refreshToken) successors.set(refreshToken, fresh);

  // The app may end at any moment, and the next start goes by the session.
  if ((await getUserToken())?.refreshToken === refreshToken)
    await setSessionToken(fresh.token, fresh.refreshToken);
  await keepForAccount(sent, fresh);
  return fresh;
}

/**
 * The one place that renews a pair, of the account in use or of another. The new pair is stored with its account, also
 * when the member has switched meanwhile, and becomes the session's if that still holds the old one.
 */
export async function renewTokens(held: SessionTokens): Promise<Renewal> {
  const { refreshToken } = held;
  if (!isUsableToken(refreshToken)) return 'refused';
  const newer = successors.get(refreshToken);
  if (newer) return hasEnded(newer.token) ? renewTokens(newer) : newer;

  const renewal =
    running.get(refreshToken) ?? renew(held, refreshToken).finally(() => running.delete(refreshToken));
  running.set(refreshToken, renewal);
  return renewal;
}
