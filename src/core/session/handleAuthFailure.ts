import { isAccountSwitching } from './accountEpoch';
import type { AuthFailure } from './AuthFailureError';
import { evict } from './evict';
import { isSessionRefused } from './isSessionRefused';
import { reportAuthFailure } from './reportAuthFailure';
import { getAuthTokenAsync, isSessionUnreadable, peekAuthToken } from './sessionTokens';
import { refreshOnce } from './silentRefresh';

/**
 * Where every 401 of our own back ends ends up. True when a silent refresh saved the session, in
 * which case the caller may repeat its request; false when the failure was ignored or ended it.
 */
export async function handleAuthFailure(failure: AuthFailure): Promise<boolean> {
  const heldToken = await getAuthTokenAsync();
  // Without a token, it went out while nobody was signed in.
  const concernsEarlierSession = failure.token !== heldToken;
  // Without a token that may only be unreadable for now, the request said nothing about the session.
  if (isAccountSwitching() || concernsEarlierSession || isSessionUnreadable()) return false;

  reportAuthFailure(failure);
  if (failure.code === 'stale_session') {
    const outcome = await refreshOnce();
    const isOver =
      outcome === 'failed' ||
      (outcome === 'spent' && (await isSessionRefused(heldToken)) && peekAuthToken() === heldToken);
    if (!isOver) return outcome === 'renewed';
  }
  await evict(failure.code);
  return false;
}
