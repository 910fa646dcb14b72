import type { LinkSignInResult } from '@/accounts/session/SignInData';

/**
 * Exchanges the mail service's authorisation code for a session.
 * @provisional Nothing starts this sign-in yet, so no callback has a state to match.
 */
export async function completeZwipostLogin(
  _code: string,
  _state: string,
  _extras?: { fcmToken?: string; referCode?: string },
): Promise<LinkSignInResult<'disabled' | 'state'>> {
  return { ok: false, error: { kind: 'state', message: 'state mismatch' } };
}
