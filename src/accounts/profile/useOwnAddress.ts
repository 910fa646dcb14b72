import { useCurrentUser } from '@/core/store/useCurrentUser';
import { keepNewerFields } from '@/core/user/keepNewerFields';
import { mergeIntoUser } from '@/core/user/mergeIntoUser';
import { useLoad } from '@/lib/useLoad';

import { fetchOwnUser } from './findEmail';

/** The member's e-mail address, which another phone may have changed. */
export function useOwnAddress(): string {
  useLoad(['own address'], async (signal) => {
    const keepNewer = keepNewerFields();
    const me = await fetchOwnUser();
    const { email } = me ? keepNewer(me) : {};
    if (me && email && !signal.aborted) await mergeIntoUser(me.id, { email });
  });
  return useCurrentUser()?.email?.trim() ?? '';
}
