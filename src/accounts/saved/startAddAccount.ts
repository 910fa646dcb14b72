import { enterAppOrLock } from '@/accounts/lock/enterAppOrLock';
import { resetToAuth } from '@/navigation/resets';
import { screens } from '@/navigation/screens';
import { googleSignIn } from '@/platform/googleSignIn';
import { mayLeaveAccount } from '@/ui/inUse/mayLeaveAccount';
import { toast } from '@/ui/toast';

import { findAccount, MAX_ACCOUNTS } from './AccountArchive';
import { closeAccountSwitcher } from './accountUi';
import { acctText } from './acctText';
import { addAccountRequest, isAddAccountMode, leaveAddAccountMode } from './addAccountMode';
import { syncActiveAccount } from './syncActiveAccount';

interface AddAccountOptions {
  email?: string | null;
  /** A saved account that signs in again, which needs no free place. */
  reauthUserId?: string;
  /** The member has already agreed to leave what they are in the middle of. */
  hasAsked?: boolean;
}

/** Opens the sign-in screen. The session in use stays in force until another account has signed in. */
export async function startAddAccount({ email, reauthUserId, hasAsked }: AddAccountOptions = {}) {
  const archive = await syncActiveAccount();
  if (archive.accounts.length >= MAX_ACCOUNTS && !findAccount(archive, reauthUserId)) {
    toast.show(acctText('acctMax', { n: MAX_ACCOUNTS }), toast.LONG);
    return;
  }

  closeAccountSwitcher();
  if (!hasAsked && !(await mayLeaveAccount())) return;
  addAccountRequest.set({ email: email ?? null });
  // So that Google asks which account to use. It fails when nobody was signed in with it.
  await googleSignIn.signOut().catch(() => undefined);
  resetToAuth(screens.login, email ? { email } : undefined);
}

export function cancelAddAccount() {
  leaveAddAccountMode();
  void enterAppOrLock();
}

/** Before a tapped call or notification opens: whoever is adding an account has left the app's screens for a moment. */
export function returnFromAdding() {
  if (isAddAccountMode()) cancelAddAccount();
}
