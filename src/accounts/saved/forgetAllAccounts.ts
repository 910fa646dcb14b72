import { EMPTY_ARCHIVE, withoutAccount } from './AccountArchive';
import { forgetAccountUsers } from './accountUsers';
import { leaveAddAccountMode } from './addAccountMode';
import { loadArchive, saveArchive } from './archiveStore';
import { unregisterFcmFor } from './pushRegistration';
import { retireSession } from './syncActiveAccount';

/** The withdrawals of the pushes come last. They wait for the network, and the app may be closed meanwhile. */
export async function forgetAllAccounts() {
  leaveAddAccountMode();
  retireSession();
  const archive = await loadArchive();
  const others = withoutAccount(archive, archive.activeUserId).accounts;
  await Promise.all([saveArchive(EMPTY_ARCHIVE), forgetAccountUsers()]);
  await Promise.all(others.map(({ token }) => unregisterFcmFor(token)));
}
