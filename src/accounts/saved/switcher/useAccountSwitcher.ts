/*
 * Holds the list behind the account sheet and the actions on its rows. Each opening leaves the
 * managing mode and loads the list again, and the unread marks follow once the server has
 * answered. The actions go through useSubmit, and a removal loads the list anew.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { closeAccountSwitcher, subscribeAccountUi } from '@/accounts/saved/accountUi';
import { acctText } from '@/accounts/saved/acctText';
import { fetchUnreadForAccounts, type NewsByAccount } from '@/accounts/saved/fetchUnreadForAccounts';
import { type AccountRow, listAccounts } from '@/accounts/saved/listAccounts';
import { removeAccount } from '@/accounts/saved/removeAccount';
import { startAddAccount } from '@/accounts/saved/startAddAccount';
import { switchAccount } from '@/accounts/saved/switchAccount';
import { useSubmit } from '@/lib/useSubmit';
import { confirmAlert } from '@/platform/confirmAlert';

/**
 * The order counts: the account in use only closes the sheet, and one without a valid session goes
 * to the sign-in screen with no attempt at a switch.
 */
async function chooseAccount({ active, needsReauth, userId, email }: AccountRow) {
  if (active) closeAccountSwitcher();
  else if (needsReauth) await startAddAccount({ email, reauthUserId: userId });
  else await switchAccount(userId);
}

const confirmRemoval = ({ username }: AccountRow) =>
  confirmAlert({
    title: acctText('acctRemove'),
    message: acctText('acctRemoveConfirm', { u: username }),
    confirmText: acctText('acctRemove'),
    cancelText: acctText('acctCancel'),
    destructive: true,
  });

export function useAccountSwitcher() {
  const [rows, setRows] = useState<AccountRow[]>([]);
  const [news, setNews] = useState<NewsByAccount>({});
  const [isManaging, setManaging] = useState(false);

  async function refresh() {
    const listed = await listAccounts();
    setRows(listed);
    // Not awaited, so the rows show at once. Merging keeps an earlier mark for an account that the
    // new answer leaves out.
    void fetchUnreadForAccounts(listed).then((latest) => setNews((known) => ({ ...known, ...latest })));
  }

  const onOpened = useEffectEvent(() => {
    setManaging(false);
    void refresh();
  });

  useEffect(() => {
    // Only the step from closed to open counts, so another change of the shared state while the
    // sheet is open doesn't end the managing mode.
    let wasOpen = false;
    return subscribeAccountUi(({ sheetOpen }) => {
      if (sheetOpen && !wasOpen) onOpened();
      wasOpen = sheetOpen;
    });
  }, []);

  const choose = useSubmit(chooseAccount);
  const add = useSubmit(() => startAddAccount());
  const remove = useSubmit(async (row: AccountRow) => {
    if (!(await confirmRemoval(row))) return;
    await removeAccount(row.userId);
    await refresh();
  });

  return {
    rows,
    // The account in use never gets a mark. For another, the saved flag or the fetched answer is
    // enough, and one not yet fetched counts as having no news.
    hasNews: (row: AccountRow) => !row.active && (row.hasUnread || news[row.userId] === true),
    isManaging,
    setManaging,
    choose: choose.submit,
    add: add.submit,
    remove: remove.submit,
  };
}
