import { authLogOut } from '@/accounts/presence/chatPresence';
import { forgetAllAccounts } from '@/accounts/saved/forgetAllAccounts';
import { logoutActiveAccount } from '@/accounts/saved/handOver';
import { removeProviderKeys } from '@/accounts/saved/providerKeys';
import { resetAnalyticsSession } from '@/config/analytics/session';
import { clearSessionToken } from '@/core/session/sessionTokens';
import { removeAppLock } from '@/core/storage/appLock';
import { quietly } from '@/core/storage/quietStorage';
import { getUser } from '@/core/storage/storedUser';
import type { AppDispatch, AppThunk } from '@/core/store/AppThunk';
import { resetData } from '@/core/store/resetData';
import { getStrings } from '@/i18n/useStrings';
import { notifyAccountChange } from '@/lib/accountChange';
import { resetRoot } from '@/navigation/resets';
import { screens } from '@/navigation/screens';
import { crashReporter } from '@/platform/crashReporter';
import { googleSignIn } from '@/platform/googleSignIn';
import { localNotifications } from '@/platform/localNotifications';
import { push } from '@/platform/push';
import { toast } from '@/ui/toast';

const handOver = () => quietly('handing over to a saved account', logoutActiveAccount);

/** Clearing the tokens also removes the stored user and closes the socket. */
async function forgetMember(reason: string) {
  await removeAppLock();
  await clearSessionToken(reason);
  await removeProviderKeys();
}

async function stopPushes() {
  await push.unregister();
  await localNotifications.setBadgeCount(0);
  await push.deleteToken();
}

function showSignIn(dispatch: AppDispatch) {
  notifyAccountChange();
  dispatch(resetData());
  crashReporter.setUser(null);
  resetRoot(screens.auth);
}

async function leaveGoogle() {
  await quietly('revoking the Google access', googleSignIn.revokeAccess);
  await quietly('signing out of Google', googleSignIn.signOut);
}

function signOutFully(showToast: boolean, onDone?: () => void): AppThunk {
  return async (dispatch) => {
    const user = await getUser();
    if (user) void authLogOut(user.id);
    await forgetMember('logout');
    await quietly('stopping pushes', stopPushes);
    showSignIn(dispatch);

    onDone?.();
    if (showToast) toast.show(getStrings().logoutSuccess, toast.LONG);
    void resetAnalyticsSession();
    await leaveGoogle();
  };
}

/** Signs the account in use out. Another saved account takes over when one is ready. */
export function logoutAction(showToast = false, onDone?: () => void): AppThunk {
  return async (dispatch) => {
    if (await handOver()) onDone?.();
    else await dispatch(signOutFully(showToast, onDone));
  };
}

/** Never hands over, not even when the saved accounts could not be forgotten. */
export function logoutAllAccountsAction(showToast = true): AppThunk {
  return async (dispatch) => {
    await quietly('forgetting the saved accounts', forgetAllAccounts);
    await dispatch(signOutFully(showToast));
  };
}

/**
 * The clean-up once the server has deleted the account. Dispatch it only then: afterwards a request
 * carries no token, or that of the next saved account.
 */
export function deleteAction(showToast = false, onDone?: () => void): AppThunk {
  return async (dispatch) => {
    if (await handOver()) return onDone?.();
    await forgetMember('account-deleted');
    showSignIn(dispatch);

    onDone?.();
    if (showToast) toast.show(getStrings().accountDeletedToast, toast.LONG);
    await leaveGoogle();
  };
}
