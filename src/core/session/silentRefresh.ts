import { isWithin } from '@/lib/isWithin';

import { EXPIRY_SKEW_SECONDS, tokenLifeMs } from './jwt';
import { leaveAuthBreadcrumb } from './leaveAuthBreadcrumb';
import { renewTokens } from './renewTokens';
import { forgetReportedAuthFailures } from './reportAuthFailure';
import { getUserToken, peekAuthToken } from './sessionTokens';

/**
 * "superseded": the member switched account or signed out while the request was under way. "unreachable": no line is
 * no refusal, so the session stays and the next 401 tries again.
 */
type RefreshOutcome = 'renewed' | 'failed' | 'superseded' | 'unreachable';

/** A session's one attempt. Callers share it while it runs; afterwards it stands for a failure. */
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

/** The app runs for days. A renewed token that has lasted its time is no reason to sign in again. */
function hasRunOut() {
  const token = peekAuthToken();
  const lifeMs = tokenLifeMs(token);
  return (
    renewed !== undefined &&
    renewed.token === token &&
    lifeMs !== undefined &&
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
      if (attempt === started) attempt = outcome === 'unreachable' ? undefined : Promise.resolve('failed');
    });
  attempt = started;
  return started;
}

/**
 * True when the session was renewed. A new token that is refused before its time is not renewed again, or the two
 * would go in circles.
 */
export const trySilentRefresh = async () => (await refreshOnce()) === 'renewed';

export function resetSilentRefreshGuard() {
  attempt = undefined;
  forgetReportedAuthFailures();
}
