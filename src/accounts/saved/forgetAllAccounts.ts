import { EMPTY_ARCHIVE, withoutAccount } from './AccountArchive';
import { forgetAccountUsers } from './accountUsers';
import { leaveAddAccountMode } from './addAccountMode';
import { loadArchive, saveArchive } from './archiveStore';
import { unregisterFcmFor } from './pushRegistration';
import { retireSession } from './syncActiveAccount';

export async function forgetAllAccounts() {
  leaveAddAccountMode();
  retireSession();
  const archive = await loadArchive();
  const others = withoutAccount(archive, archive.activeUserId).accounts;
  await Promise.all(others.map(({ token }) => unregisterFcmFor(token)));
  await saveArchive(EMPTY_ARCHIVE);
  await forgetAccountUsers();
}
