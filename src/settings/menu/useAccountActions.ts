import { fetchOwnUser } from '@/accounts/profile/findEmail';
import { accountCount } from '@/accounts/saved/archiveStore';
import { deleteAction, logoutAction, logoutAllAccountsAction } from '@/accounts/session/signOutActions';
import { Auth } from '@/core/api/Auth';
import { CodedError } from '@/core/http/CodedError';
import { codeOf, isRefusal, readFailure } from '@/core/http/readFailure';
import { withRenewal } from '@/core/session/silentRefresh';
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

/** How the server refuses a deleted account. Too many requests, for one, say nothing of it. */
const GONE: unknown[] = [401, 403, 404, 410];

/** Asked after a deletion that got no answer. Nothing when there is none to this either. */
const isAccountGone = () =>
  withRenewal(fetchOwnUser).then(
    (me) => me?.status === 'removed',
    (error: unknown) => GONE.includes(readFailure(error).status) || undefined,
  );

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

  const deletion = useSubmit(
    async () => {
      await Auth.deleteAccount().catch(async (error: unknown) => {
        const isGone = !isRefusal(error) && (await isAccountGone());
        if (isGone === undefined) throw error;
        if (!isGone) throw new CodedError(codeOf(error));
      });
      toast.show(strings.accountDeleted);
      await dispatch(deleteAction(true));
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
