import { type AccountArchive, findAccount, withAccountChanged, withoutAccount } from './AccountArchive';
import { updateArchive } from './archiveStore';
import { wasDeleted } from './SavedAccount';

/** An account without a session cannot be the account in use. */
export function withoutSession(archive: AccountArchive, userId: string): AccountArchive {
  return {
    ...withAccountChanged(archive, userId, { token: null, refreshToken: null, needsReauth: true }),
    activeUserId: archive.activeUserId === userId ? null : archive.activeUserId,
  };
}

/** Drops an account's dead session, and with it one that was deleted. */
export async function markNeedsReauth(userId: string) {
  await updateArchive((archive) => {
    const account = findAccount(archive, userId);
    return account && wasDeleted(account) ? withoutAccount(archive, userId) : withoutSession(archive, userId);
  });
}
