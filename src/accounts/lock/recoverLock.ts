import { loadArchive, peekArchive } from '@/accounts/saved/archiveStore';
import { markNeedsReauth } from '@/accounts/saved/markNeedsReauth';
import { unregisterFcmFor } from '@/accounts/saved/pushRegistration';
import { readActiveUser } from '@/accounts/saved/readActiveUser';
import { removeAppLock } from '@/core/storage/appLock';

import { isLockWaiting } from './enterAppOrLock';

/**
 * Removes the lock for a member who has proved an address. Anybody can prove one of their own, also
 * after signing in by a link on a locked phone, so no other member's session may come free with it.
 */
export async function recoverLock(provenEmail: string) {
  const isProven = (email?: string | null) => email?.toLowerCase() === provenEmail.toLowerCase();
  const owner = await readActiveUser();
  if (owner && !isProven(owner.email)) return;

  if (await isLockWaiting()) {
    const { accounts } = await loadArchive();
    // An archive that could not be read may hold anybody's session.
    if (!peekArchive()) return;
    const others = accounts.filter(({ email }) => !isProven(email));
    for (const { token } of others) void unregisterFcmFor(token);
    await Promise.all(others.map(({ userId }) => markNeedsReauth(userId)));
  }
  await removeAppLock();
}
