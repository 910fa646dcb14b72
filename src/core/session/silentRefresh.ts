import { readFailure } from '@/core/http/readFailure';
import { surelyNow } from '@/core/http/serverClock';
import { watchAccount } from '@/lib/accountChange';
import { isWithin } from '@/lib/isWithin';

import { EXPIRY_SKEW_SECONDS, isTokenExpired, tokenLifeMs } from './jwt';
import { leaveAuthBreadcrumb } from './leaveAuthBreadcrumb';
import { renewTokens } from './renewTokens';
import { forgetReportedAuthFailures } from './reportAuthFailure';
import { getAuthTokenAsync, getUserToken, peekAuthToken } from './sessionTokens';

/**
 * "superseded": the member switched account or signed out while the request was under way. "unreachable": no line is
 * no refusal, so the session stays and the next 401 tries again. "spent": it was renewed before, and is not again.
 */
type RefreshOutcome = 'renewed' | 'failed' | 'superseded' | 'unreachable' | 'spent';

/** A session's one attempt. Callers share it while it runs; afterwards there is no other. */
let attempt: Promise<RefreshOutcome> | undefined;

async function refresh(): Promise<RefreshOutcome> {
  const sent = await getUserToken();
  if (!sent?.refreshToken) return 'failed';

  const fresh = await renewTokens(sent);
  if (typeof fresh !== 'string' && peekAuthToken() === fresh.token) {
    leaveAuthBreadcrumb('silentRefresh:ok', 'info');
    return 'renewed';
  }
  if (peekAuthToken() !== sent.token) return 'superseded';
  return fresh === 'unreachable' ? 'unreachable' : 'failed';
}

let renewed: { token: string | null; at: number } | undefined;

/**
 * The app runs for days. A renewed token that has lasted its time is no reason to sign in again. Its end is known by the
 * server's clock; where that is not, by how long it has been held, which is wrong if the phone's was changed meanwhile.
 */
function hasRunOut() {
  const token = peekAuthToken();
  if (renewed?.token !== token) return false;
  const lifeMs = tokenLifeMs(token) ?? Infinity;
  return (
    isTokenExpired(token, EXPIRY_SKEW_SECONDS, surelyNow()) ||
    !isWithin(renewed.at, lifeMs - EXPIRY_SKEW_SECONDS * 1000)
  );
}

export function refreshOnce(): Promise<RefreshOutcome> {
  if (hasRunOut()) attempt = undefined;
  if (attempt) return attempt;
  renewed = undefined;
  let outcome: RefreshOutcome = 'failed';
  const started = refresh()
    .then((ending) => {
      if (ending === 'renewed') renewed = { token: peekAuthToken(), at: Date.now() };
      return (outcome = ending);
    })
    .finally(() => {
      if (attempt !== started) return;
      const isSpent = outcome === 'renewed';
      attempt = outcome === 'unreachable' ? undefined : Promise.resolve(isSpent ? 'spent' : 'failed');
    });
  attempt = started;
  return started;
}

/**
 * True when the session was renewed. A new token that is refused before its time is not renewed again, or the two
 * would go in circles.
 */
export const trySilentRefresh = async () => (await refreshOnce()) === 'renewed';

/** The token for a request. One that has run out is renewed first: what is refused for it is not sent again. */
export async function getLivingToken(): Promise<string | null> {
  const token = await getAuthTokenAsync();
  if (!isTokenExpired(token, 0, surelyNow())) return token;
  await trySilentRefresh();
  // The server has refused nothing yet, and the phone's clock may only have been put ahead.
  attempt = undefined;
  return getAuthTokenAsync();
}

/**
 * Runs `send`, and again with the new token when the session had to be renewed for it. Only for work whose first
 * request decides: a refused one has done nothing.
 */
export async function withRenewal<Result>(send: () => Promise<Result>): Promise<Result> {
  const isSameMember = watchAccount();
  const token = peekAuthToken();
  try {
    return await send();
  } catch (error) {
    const isRenewed = async () => peekAuthToken() !== token || (await trySilentRefresh());
    if (readFailure(error).status !== 401 || !(await isRenewed()) || !isSameMember()) throw error;
    return send();
  }
}

export function resetSilentRefreshGuard() {
  attempt = undefined;
  forgetReportedAuthFailures();
}
