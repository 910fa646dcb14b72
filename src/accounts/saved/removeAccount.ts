import { findAccount, withoutAccount } from './AccountArchive';
import { forgetAccountUsers } from './accountUsers';
import { updateArchive } from './archiveStore';
import { unregisterFcmFor } from './pushRegistration';
import { syncActiveAccount } from './syncActiveAccount';

/** Takes a saved account off the phone. The one in use leaves by signing out instead. */
export async function removeAccount(userId: string) {
  const archive = await syncActiveAccount();
  const account = findAccount(archive, userId);
  if (!account || archive.activeUserId === userId) return;

  await updateArchive((latest) => withoutAccount(latest, userId));
  void forgetAccountUsers([userId]);
  void unregisterFcmFor(account.token);
}
