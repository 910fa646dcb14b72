import { useState } from 'react';

import { fetchOwnUser } from '@/accounts/profile/findEmail';
import { answerOr } from '@/core/sending/answerOr';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { keepNewerFields } from '@/core/user/keepNewerFields';
import { mergeIntoUser } from '@/core/user/mergeIntoUser';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { createAccountStore } from '@/lib/createAccountStore';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { useIsWatched } from '@/navigation/useIsWatched';
import { confirmAlert } from '@/platform/confirmAlert';
import { setAccountPrivate } from '@/settings/account/privacyApi';
import { settingsStrings } from '@/settings/account/settingsStrings';
import { getFollowRequests } from '@/social/profile/requests/followRequestsApi';
import { toast } from '@/ui/toast';

/** What is being sent, also for whoever leaves the screen and comes back meanwhile. */
const wanted = createAccountStore(() => false);

async function askWhetherPrivate() {
  const keepNewer = keepNewerFields();
  const me = await fetchOwnUser();
  if (me?.isPrivate !== undefined) await mergeIntoUser(me.id, { isPrivate: keepNewer(me).isPrivate });
}

export function usePrivateAccount() {
  const common = useStrings();
  const strings = usePack(settingsStrings);
  const user = useCurrentUser();
  const isWatched = useIsWatched();
  const requests = useLoadWhile(isWatched, getFollowRequests);
  // Going public settles the requests known so far; the next focus brings a new list.
  const [settled, setSettled] = useState<typeof requests>();
  const isWanted = useStore(wanted);

  const { submit: applyPrivate, busy } = useSubmit(
    async (isPrivate: boolean) => {
      if (!user) return;
      wanted.set(isPrivate);
      const result = await answerOr(setAccountPrivate(isPrivate), async () =>
        (await fetchOwnUser())?.isPrivate === isPrivate ? isPrivate : undefined,
      );
      if (!result) setSettled(requests);
      await mergeIntoUser(user.id, { isPrivate: result });
    },
    { what: ['private account'], onError: () => toast.show(common.somethingWentWrong) },
  );
  // It may have been changed on another phone, or by a tap that got no answer. Once the line is back, nobody may go on
  // taking a public account for private.
  useLoadWhile(isWatched && !busy, askWhetherPrivate);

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
      value: busy ? isWanted : (user?.isPrivate ?? false),
      disabled: busy,
      onValueChange: (isPrivate: boolean) => void togglePrivate(isPrivate),
    },
    pendingCount: requests && requests !== settled ? requests.length : 0,
  };
}
