import { peekAuthToken, setSessionToken } from './sessionTokens';
import { resetSilentRefreshGuard } from './silentRefresh';

/**
 * Starts a session, which earns it one silent refresh. With no usable token it ends the session
 * and answers false.
 */
export async function setAuthToken(token?: string | null, refreshToken?: string | null): Promise<boolean> {
  const isAccepted = await setSessionToken(token, refreshToken);
  if (isAccepted) resetSilentRefreshGuard();
  return isAccepted;
}

/** The access token in memory, or the empty text. */
export const getAuthToken = () => peekAuthToken() ?? '';
