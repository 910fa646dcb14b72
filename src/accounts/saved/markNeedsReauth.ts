import { withAccountChanged } from './AccountArchive';
import { updateArchive } from './archiveStore';

/** Drops an account's dead session. An account without one cannot be the account in use. */
export async function markNeedsReauth(userId: string) {
  await updateArchive((archive) => ({
    ...withAccountChanged(archive, userId, { token: null, refreshToken: null, needsReauth: true }),
    activeUserId: archive.activeUserId === userId ? null : archive.activeUserId,
  }));
}
