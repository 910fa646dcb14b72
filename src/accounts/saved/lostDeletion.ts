import { getUserToken } from '@/core/session/sessionTokens';
import { createAccountStore } from '@/lib/createAccountStore';

import { verifyAccount } from './verifyAccount';

/**
 * Takes the account off the phone whose deletion got no answer. Its session is refused if the server did delete it,
 * and this then runs in place of a new sign-in.
 */
export const lostDeletion = createAccountStore<(() => Promise<void>) | undefined>(() => undefined);

/**
 * Asked after a deletion that got no answer. Nothing when there is none to this either. The refusal that a deleted
 * account gets must not count as a session that has expired, or the account would be offered to sign in again.
 */
export async function isAccountGone() {
  const tokens = await getUserToken();
  const session = tokens && (await verifyAccount(tokens));
  if (!session?.ok) return session ? true : undefined;
  return session.user ? session.user.status === 'removed' : undefined;
}

/** With a line again: an account that is still there stays on the phone when its session ends for another reason. */
export async function checkLostDeletion() {
  if (lostDeletion.get() && (await isAccountGone()) === false) lostDeletion.set(undefined);
}
