import { accountCount } from '@/accounts/saved/archiveStore';
import { isAccountGone, lostDeletion } from '@/accounts/saved/lostDeletion';
import { deleteAction, logoutAction, logoutAllAccountsAction } from '@/accounts/session/signOutActions';
import { Auth } from '@/core/api/Auth';
import { CodedError } from '@/core/http/CodedError';
import { codeOf, isRefusal } from '@/core/http/readFailure';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { watchAccount } from '@/lib/accountChange';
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
      const isConfirmed = await confirmAlert({
        title: strings.acctLogoutAll,
        message: fill(strings.acctLogoutAllConfirm, { n: await accountCount() }),
        cancelText: common.acctCancel,
        confirmText: strings.logout,
        destructive: true,
      });
      if (isConfirmed && (await mayLeaveAccount())) await dispatch(logoutAllAccountsAction(true));
    },
    () => toast.show(common.somethingWentWrong),
  );

  async function takeOff(isSameMember = () => true) {
    lostDeletion.set(undefined);
    toast.show(strings.accountDeleted);
    // Another account may have taken over already, and stays signed in.
    if (isSameMember()) await dispatch(deleteAction(true));
  }

  const deletion = useSubmit(
    async () => {
      const isSameMember = watchAccount();
      // An earlier try may have got through by now.
      if (lostDeletion.get() && (await isAccountGone())) return takeOff(isSameMember);
      await Auth.deleteAccount().catch(async (error: unknown) => {
        const isGone = !isRefusal(error) && (await isAccountGone());
        if (isGone === undefined && isSameMember()) lostDeletion.set(takeOff);
        if (isGone === undefined) throw error;
        if (!isGone) throw new CodedError(codeOf(error));
      });
      return takeOff(isSameMember);
    },
    (error) => toast.show(outcomeText(error, strings.deleteFailed), toast.LONG),
  );

  return {
    onPressLogout: logout.submit,
    onPressLogoutAll: logoutAll.submit,
    handleDeleteAccount: deletion.submit,
    isLeaving: logout.busy || deletion.busy,
  };
}
