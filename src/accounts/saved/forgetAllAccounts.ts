import { EMPTY_ARCHIVE, withoutAccount } from './AccountArchive';
import { forgetAccountUsers } from './accountUsers';
import { leaveAddAccountMode } from './addAccountMode';
import { loadArchive, saveArchive } from './archiveStore';
import { unregisterFcmFor } from './pushRegistration';

export async function forgetAllAccounts() {
  leaveAddAccountMode();
  const archive = await loadArchive();
  const others = withoutAccount(archive, archive.activeUserId).accounts;
  await Promise.all(others.map(({ token }) => unregisterFcmFor(token)));
  await saveArchive(EMPTY_ARCHIVE);
  await forgetAccountUsers();
}
