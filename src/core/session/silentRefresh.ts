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

export function refreshOnce(): Promise<RefreshOutcome> {
  if (attempt) return attempt;
  let outcome: RefreshOutcome = 'failed';
  const started = refresh()
    .then((ending) => (outcome = ending))
    .finally(() => {
      if (attempt === started) attempt = outcome === 'unreachable' ? undefined : Promise.resolve('failed');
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
