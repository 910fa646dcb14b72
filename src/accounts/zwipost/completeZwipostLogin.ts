/*
 * Finishes a sign-in from the code and state of a callback link. The order of the checks matters:
 * a switched-off feature leaves the pending state unspent, and a wrong state sends no request.
 */
import { type LinkSignInResult, readSignInData } from '@/accounts/session/SignInData';
import { mainApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { unwrapData } from '@/lib/read';

import { redeemState } from './pendingState';
import { getZwipostConfig, isZwipostLoginEnabled } from './zwipostConfig';

const EXCHANGE_TIMEOUT_MS = 20_000;

/** Exchanges the mail service's authorisation code for a session. Never rejects. */
export async function completeZwipostLogin(
  code: string,
  state: string,
  { fcmToken, referCode }: { fcmToken?: string; referCode?: string } = {},
): Promise<LinkSignInResult<'disabled' | 'state'>> {
  if (!isZwipostLoginEnabled()) return { ok: false, error: { kind: 'disabled' } };
  // A matching state is spent before the exchange, so after a failed request the same link no
  // longer works and the sign-in has to be started anew.
  if (!(await redeemState(state))) return { ok: false, error: { kind: 'state', message: 'state mismatch' } };

  try {
    const answer = await mainApi.post(
      'auth/login-with-zwipost',
      {
        code,
        redirectUri: getZwipostConfig().redirectUri,
        isApp: true,
        fcmToken: fcmToken || undefined,
        referCode: referCode || undefined,
      },
      { timeoutMs: EXCHANGE_TIMEOUT_MS },
    );
    // An answer that arrives without a token still counts as a failure, reported without a status.
    const data = readSignInData(unwrapData(answer));
    return data.token ? { ok: true, data } : { ok: false, error: { kind: 'unknown', message: 'no token' } };
  } catch (error) {
    const { message, status } = readFailure(error);
    return { ok: false, error: { kind: 'unknown', message, status } };
  }
}
