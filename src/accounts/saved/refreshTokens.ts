import { FennikBaseUrl } from '@/core/http/baseUrls';
import { isTokenExpired, isUsableToken } from '@/core/session/jwt';
import { readRenewedTokens } from '@/core/session/readRenewedTokens';
import type { SessionTokens } from '@/core/session/storedSession';

import { rawFetch } from './rawFetch';

/** These two ask to come back later; they say nothing about the session. */
const TRY_LATER_STATUSES = [408, 429];

const isRefusal = (status: number) => status >= 400 && status < 500 && !TRY_LATER_STATUSES.includes(status);

/** Renews a saved account's pair. Only "refused" means that its session is dead. */
export async function refreshTokens({
  token,
  refreshToken,
}: SessionTokens): Promise<SessionTokens | 'refused' | 'unreachable'> {
  if (!isUsableToken(refreshToken)) return 'refused';

  const answer = await rawFetch(`${FennikBaseUrl}auth/access-refresh-token`, {
    method: 'POST',
    token,
    body: { refreshToken },
  });
  if (!answer?.ok) return answer && isRefusal(answer.status) ? 'refused' : 'unreachable';

  const fresh = readRenewedTokens(answer.body);
  if (!fresh.token || isTokenExpired(fresh.token)) return 'unreachable';
  return { token: fresh.token, refreshToken: fresh.refreshToken ?? refreshToken };
}
