import { rawFetch } from '@/accounts/saved/rawFetch';
import { type LinkSignInResult, readSignInData } from '@/accounts/session/SignInData';
import { FennikBaseUrl } from '@/core/http/baseUrls';
import { unwrapData } from '@/lib/read';

const VERIFY_TIMEOUT_MS = 15_000;

const KIND_BY_STATUS: Record<number, 'expired' | 'rate_limited'> = {
  400: 'expired',
  404: 'expired',
  410: 'expired',
  429: 'rate_limited',
};

/**
 * Exchanges the token of a sign-in link for a session.
 * @provisional One attempt, without the referral code, the user lookup and the reports.
 */
export async function verifyMagicLink(token: string): Promise<LinkSignInResult<'expired' | 'rate_limited'>> {
  const answer = await rawFetch(`${FennikBaseUrl}auth/magic-link/verify`, {
    method: 'POST',
    body: { token },
    timeoutMs: VERIFY_TIMEOUT_MS,
  });
  if (answer?.ok) return { ok: true, data: readSignInData(unwrapData(answer.body)) };
  return {
    ok: false,
    error: { kind: (answer && KIND_BY_STATUS[answer.status]) ?? 'unknown', status: answer?.status },
  };
}
