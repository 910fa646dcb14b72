import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { mergeIntoUser } from '@/core/user/mergeIntoUser';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { useSubmit } from '@/lib/useSubmit';
import { confirmAlert } from '@/platform/confirmAlert';
import { setAccountPrivate } from '@/settings/account/privacyApi';
import { settingsStrings } from '@/settings/account/settingsStrings';
import { getFollowRequests } from '@/social/profile/requests/followRequestsApi';
import { toast } from '@/ui/toast';

export function usePrivateAccount() {
  const common = useStrings();
  const strings = usePack(settingsStrings);
  const user = useCurrentUser();
  const requests = useLoadWhile(useIsFocused(), getFollowRequests);
  // Going public settles the requests known so far; the next focus brings a new list.
  const [settled, setSettled] = useState<typeof requests>();
  const [wanted, setWanted] = useState(false);

  const { submit: applyPrivate, busy } = useSubmit(
    async (isPrivate: boolean) => {
      if (!user) return;
      setWanted(isPrivate);
      const result = await setAccountPrivate(isPrivate);
      if (!result) setSettled(requests);
      await mergeIntoUser(user.id, { isPrivate: result });
    },
    () => toast.show(common.somethingWentWrong),
  );

  async function togglePrivate(isPrivate: boolean) {
    const isConfirmed =
      isPrivate ||
      (await confirmAlert({
        title: strings.pvGoPublicTitle,
        message: strings.pvGoPublicBody,
        cancelText: common.cancel,
        confirmText: strings.pvGoPublicConfirm,
      }));
    if (isConfirmed) applyPrivate(isPrivate);
  }

  return {
    toggle: {
      value: busy ? wanted : (user?.isPrivate ?? false),
      disabled: busy,
      onValueChange: (isPrivate: boolean) => void togglePrivate(isPrivate),
    },
    pendingCount: requests && requests !== settled ? requests.length : 0,
  };
}
