import { replaceUnreadableArchive, updateArchive } from '@/accounts/saved/archiveStore';
import { withoutSession } from '@/accounts/saved/markNeedsReauth';
import { unregisterFcmFor } from '@/accounts/saved/pushRegistration';
import { readActiveUser } from '@/accounts/saved/readActiveUser';
import type { SavedAccount } from '@/accounts/saved/SavedAccount';
import { isAccountSwitching } from '@/core/session/accountEpoch';
import { removeAppLock } from '@/core/storage/appLock';
import { getCurrentUser } from '@/core/store/getCurrentUser';

import { isLockWaiting } from './enterAppOrLock';

/**
 * Removes the lock for a member who has proved an address. Anybody can prove one of their own, also
 * after signing in by a link on a locked phone, so no other member's session may come free with it.
 */
export async function recoverLock(provenEmail: string) {
  const isProven = ({ email }: { email?: string | null }) =>
    email?.toLowerCase() === provenEmail.toLowerCase();
  const isInUse = (user = getCurrentUser()) => !user || isProven(user);
  if (!isInUse(await readActiveUser())) return;

  if (await isLockWaiting()) {
    // What still cannot be read may hold anybody's session, so it goes first.
    if (!isAccountSwitching()) await replaceUnreadableArchive();
    let others: SavedAccount[] | undefined;
    await updateArchive((archive) => {
      // An account that was switched to in the meantime keeps the lock.
      if (isAccountSwitching() || !isInUse()) return archive;
      others = archive.accounts.filter((account) => !isProven(account));
      return others.reduce((rest, { userId }) => withoutSession(rest, userId), archive);
    });
    if (!others) return;
    for (const { token } of others) void unregisterFcmFor(token);
  }
  await removeAppLock();
}
