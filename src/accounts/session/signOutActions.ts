import { authLogOut } from '@/accounts/presence/chatPresence';
import { forgetAllAccounts } from '@/accounts/saved/forgetAllAccounts';
import { logoutActiveAccount } from '@/accounts/saved/handOver';
import { removeProviderKeys } from '@/accounts/saved/providerKeys';
import { giveUpPushToken, notePushesLeft, registerFcmForActive } from '@/accounts/saved/pushRegistration';
import { readActiveUser } from '@/accounts/saved/readActiveUser';
import { endSession } from '@/core/session/endSession';
import { storedSession } from '@/core/session/storedSession';
import { removeAppLock } from '@/core/storage/appLock';
import { quietly } from '@/core/storage/quietStorage';
import { removeUser } from '@/core/storage/storedUser';
import type { AppThunk } from '@/core/store/AppThunk';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { getStrings } from '@/i18n/useStrings';
import { resetRoot } from '@/navigation/resets';
import { screens } from '@/navigation/screens';
import { crashReporter } from '@/platform/crashReporter';
import { googleSignIn } from '@/platform/googleSignIn';
import { localNotifications } from '@/platform/localNotifications';
import { toast } from '@/ui/toast';

const handOver = () => quietly('handing over to a saved account', logoutActiveAccount);

async function forgetMember(reason: string) {
  // First of all: an app closed meanwhile must not start signed in, with no lock left.
  await Promise.all([storedSession.remove(), removeUser()]);
  await removeAppLock();
  await removeProviderKeys();
  // Some show what friends have written.
  await quietly('emptying the tray', localNotifications.cancelAll);
  await endSession(reason);
  crashReporter.setUser(null);
  resetRoot(screens.auth);
}

async function stopPushes() {
  await quietly('clearing the badge', () => localNotifications.setBadgeCount(0));
  await giveUpPushToken();
  // Whoever has signed in meanwhile is registered for the token that has just gone.
  if (getCurrentUser()) await registerFcmForActive();
}

async function leaveGoogle() {
  await quietly('revoking the Google access', googleSignIn.revokeAccess);
  await quietly('signing out of Google', googleSignIn.signOut);
}

async function signOutFully(showToast: boolean, onDone?: () => void) {
  const user = await readActiveUser();
  if (user) authLogOut(user.id);
  await notePushesLeft();
  await forgetMember('logout');

  onDone?.();
  if (showToast) toast.show(getStrings().logoutSuccess, toast.LONG);
  // These need the network, so the member does not wait for them.
  await Promise.all([stopPushes(), leaveGoogle()]);
}

/** Signs the account in use out. Another saved account takes over when one is ready. */
export function logoutAction(showToast = false, onDone?: () => void): AppThunk {
  return async () => {
    if (await handOver()) onDone?.();
    else await signOutFully(showToast, onDone);
  };
}

/** Never hands over, not even when the saved accounts could not be forgotten. */
export function logoutAllAccountsAction(showToast = true): AppThunk {
  return async () => {
    await Promise.all([quietly('forgetting the saved accounts', forgetAllAccounts), signOutFully(showToast)]);
  };
}

/**
 * The clean-up once the server has deleted the account. Dispatch it only then: afterwards a request
 * carries no token, or that of the next saved account.
 */
export function deleteAction(showToast = false, onDone?: () => void): AppThunk {
  return async () => {
    if (await handOver()) return onDone?.();
    await forgetMember('account-deleted');

    onDone?.();
    if (showToast) toast.show(getStrings().accountDeletedToast, toast.LONG);
    await leaveGoogle();
  };
}
