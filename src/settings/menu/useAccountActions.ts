/*
 * Gives the menu its ways of leaving an account: log out of one, log out of all, or delete the own
 * one. Each action runs through `useSubmit`, which supplies the press handler and the busy state.
 * Both logouts dispatch only once `mayLeaveAccount` agrees.
 */
import { accountCount } from '@/accounts/saved/archiveStore';
import { deleteOwnAccount } from '@/accounts/saved/ownDeletion';
import { logoutAction, logoutAllAccountsAction } from '@/accounts/session/signOutActions';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { confirmAlert } from '@/platform/confirmAlert';
import { mayLeaveAccount } from '@/ui/inUse/mayLeaveAccount';
import { outcomeText } from '@/ui/screen/outcomeText';
import { toast } from '@/ui/toast';

import { menuStrings } from './menuStrings';

export function useAccountActions() {
  const common = useStrings();
  const strings = usePack(menuStrings);
  const dispatch = useAppDispatch();

  const logout = useSubmit(async () => {
    if (await mayLeaveAccount()) await dispatch(logoutAction(true));
  });

  const logoutAll = useSubmit(
    async () => {
      const count = await accountCount();
      const isConfirmed = await confirmAlert({
        title: strings.acctLogoutAll,
        // The title says it all for a single one.
        message: count > 1 ? fill(strings.acctLogoutAllConfirm, { n: count }) : undefined,
        cancelText: common.acctCancel,
        confirmText: strings.logout,
        destructive: true,
      });
      // Asked only after the confirmation, so cancelling the alert ends here without a second
      // question.
      if (isConfirmed && (await mayLeaveAccount())) await dispatch(logoutAllAccountsAction(true));
    },
    () => toast.show(common.somethingWentWrong),
  );

  // Starts deleting at once, so the caller has to ask the member first. `deleteFailed` is the
  // fallback wording; a lost answer, for instance, gets a text saying that it may have gone
  // through.
  const deletion = useSubmit(deleteOwnAccount, (error) =>
    toast.show(outcomeText(error, strings.deleteFailed), toast.LONG),
  );

  return {
    onPressLogout: logout.submit,
    onPressLogoutAll: logoutAll.submit,
    handleDeleteAccount: deletion.submit,
    isLeaving: logout.busy || deletion.busy,
  };
}
