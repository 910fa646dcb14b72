/*
 * Gives a verdict on a stored token pair: a session that still holds, or the reason why it does
 * not. A token past its expiry is renewed before the server is asked for the user; any other
 * usable token is tried first and renewed only on a 401. The tokens in the verdict may differ from
 * those passed in, so callers must go on with the returned ones.
 */
import { FennikBaseUrl } from '@/core/http/baseUrls';
import { isTokenExpired, isUsableToken } from '@/core/session/jwt';
import { renewTokens } from '@/core/session/renewTokens';
import type { SessionTokens } from '@/core/session/storedSession';
import { readUser, type User } from '@/core/user/User';
import { readRecord } from '@/lib/read';

import { rawFetch } from './rawFetch';
import type { SavedAccount } from './SavedAccount';

export interface VerifiedSession extends SessionTokens {
  ok: true;
  /** Null when the server did not give one; the switch then goes on with what the phone has. */
  user: User | null;
}

type Verification = VerifiedSession | { ok: false; reason: 'reauth' | 'disabled' };

const DEAD: Verification = { ok: false, reason: 'reauth' };
const CLOSED_ACCOUNT_CODES: unknown[] = ['USER_DISABLED', 'USER_DEACTIVATED'];

async function refreshThen(
  tokens: SessionTokens,
  next: (fresh: SessionTokens) => Promise<Verification>,
): Promise<Verification> {
  const fresh = await renewTokens(tokens);
  if (fresh === 'refused') return DEAD;
  // Any other string means that no new pair came but the session was not refused either, so the
  // old tokens stand, without a user.
  return typeof fresh === 'string' ? { ok: true, ...tokens, user: null } : next(fresh);
}

async function askForUser(tokens: SessionTokens, mayRefresh = true): Promise<Verification> {
  const answer = await rawFetch(`${FennikBaseUrl}user/me`, { token: tokens.token });
  // The second round passes false, so a 401 on a fresh token ends here instead of renewing again
  // and again.
  if (answer?.status === 401)
    return mayRefresh ? refreshThen(tokens, (fresh) => askForUser(fresh, false)) : DEAD;

  const body = readRecord(answer?.body);
  if (answer?.status === 403 && CLOSED_ACCOUNT_CODES.includes(body.error ?? body.message))
    return { ok: false, reason: 'disabled' };

  const user = answer?.ok ? readUser(readRecord(body.data).user ?? body.user) : undefined;
  // A missing answer, a 500 or a 403 with another code also ends here: with no clear refusal the
  // session counts as good, and `user` is null.
  return { ok: true, ...tokens, user: user ?? null };
}

/** Checks an account's session with the server. A refusal signs nobody out. */
export async function verifyAccount({
  token,
  refreshToken,
}: Pick<SavedAccount, 'token' | 'refreshToken'>): Promise<Verification> {
  if (!isUsableToken(token)) return DEAD;
  const tokens = { token, refreshToken };
  // `refreshThen` passes only the tokens, so `mayRefresh` stays true and a 401 after this renewal
  // still gets one more.
  return isTokenExpired(token) ? refreshThen(tokens, askForUser) : askForUser(tokens);
}
