import { isAccountSwitching } from '@/core/session/accountEpoch';
import { getAuthTokenAsync } from '@/core/session/sessionTokens';
import { storedSession } from '@/core/session/storedSession';
import { quietly } from '@/core/storage/quietStorage';
import { removeUser } from '@/core/storage/storedUser';
import { watchAccount } from '@/lib/accountChange';
import { localNotifications } from '@/platform/localNotifications';

import { type AccountArchive, findAccount, withoutAccount } from './AccountArchive';
import { forgetAccountUsers } from './accountUsers';
import { acctText } from './acctText';
import { leaveAddAccountMode } from './addAccountMode';
import { loadArchive, updateArchive } from './archiveStore';
import { markNeedsReauth } from './markNeedsReauth';
import { unregisterFcmFor } from './pushRegistration';
import { readActiveUser } from './readActiveUser';
import { isReady, mostRecentFirst, type SavedAccount } from './SavedAccount';
import { switchAccount } from './switchAccount';
import { retireSession, syncActiveAccount } from './syncActiveAccount';

function successorsOf(archive: AccountArchive, userId: string | null) {
  return withoutAccount(archive, userId).accounts.filter(isReady).sort(mostRecentFirst);
}

async function switchToFirstOf(candidates: SavedAccount[], message: string | undefined) {
  for (const { userId } of candidates) {
    if (await switchAccount(userId, { skipSync: true, message })) return true;
  }
  return false;
}

/** Takes the account in use off the phone. False means that no other took over and a full sign-out is due. */
export async function logoutActiveAccount(): Promise<boolean> {
  if (isAccountSwitching()) return true;
  leaveAddAccountMode();

  const archive = await syncActiveAccount();
  retireSession();
  const leaving = findAccount(archive, archive.activeUserId);
  const candidates = successorsOf(archive, archive.activeUserId);
  await updateArchive((latest) => withoutAccount(latest, archive.activeUserId));
  if (leaving) void forgetAccountUsers([leaving.userId]);
  if (candidates.length === 0) return false;

  // The rest waits for the network. Whoever closes the app meanwhile must not find the account signed in again.
  const isSameMember = watchAccount();
  await Promise.all([storedSession.remove(), removeUser()]);
  // Some show what friends have written to whoever leaves.
  await quietly('emptying the tray', localNotifications.cancelAll);
  await unregisterFcmFor(leaving?.token ?? (await getAuthTokenAsync()));
  // Another account may be in use by now, chosen by hand or after a refusal, and stays so.
  if (!isSameMember()) return true;
  return switchToFirstOf(
    candidates,
    leaving?.username && acctText('acctLoggedOutOf', { u: leaving.username }),
  );
}

/**
 * At a start without a session: the app was closed while a sign-out still waited for the network, so the next account
 * takes over now. False means that there is none.
 */
export async function finishHandOver(): Promise<boolean> {
  const archive = await loadArchive();
  return archive.activeUserId === null && switchToFirstOf(successorsOf(archive, null), undefined);
}

/** The server refused the session in use. It stays saved, to sign in again. False means that no other took over. */
export async function handleActiveAccountEvicted(): Promise<boolean> {
  if (isAccountSwitching()) return true;
  retireSession();

  const [archive, user] = await Promise.all([loadArchive(), readActiveUser()]);
  const evictedId = user?.id ?? archive.activeUserId;
  if (!evictedId) return false;

  const evicted = findAccount(archive, evictedId);
  if (evicted) await markNeedsReauth(evictedId);
  const username = evicted?.username ?? user?.username ?? '';
  return switchToFirstOf(successorsOf(archive, evictedId), acctText('acctExpired', { u: username }));
}
