import { type AccountArchive, withAccountChanged } from './AccountArchive';
import { updateArchive } from './archiveStore';

/** An account without a session cannot be the account in use. */
export function withoutSession(archive: AccountArchive, userId: string): AccountArchive {
  return {
    ...withAccountChanged(archive, userId, { token: null, refreshToken: null, needsReauth: true }),
    activeUserId: archive.activeUserId === userId ? null : archive.activeUserId,
  };
}

/** Drops an account's dead session. */
export async function markNeedsReauth(userId: string) {
  await updateArchive((archive) => withoutSession(archive, userId));
}
