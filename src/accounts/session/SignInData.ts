import { readUser, type User } from '@/core/user/User';
import { readRecord, readText } from '@/lib/read';

/** The `data` of every sign-in answer. Its `firebaseToken` is not read: the chat needs no sign-in of its own. */
export interface SignInData {
  token?: string;
  refreshToken?: string;
  user?: User;
}

export function readSignInData(data: unknown): SignInData {
  const { token, refreshToken, user } = readRecord(data);
  return { token: readText(token), refreshToken: readText(refreshToken), user: readUser(user) };
}

/** How a sign-in that was started by a link ended. */
export type LinkSignInResult<Kind extends string> =
  | { ok: true; data: SignInData }
  | {
      ok: false;
      error: { kind: Kind | 'unknown'; message?: string; status?: number; retryAfterSec?: number };
    };
