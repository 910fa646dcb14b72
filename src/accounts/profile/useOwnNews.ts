import { keepNewerFields } from '@/core/user/keepNewerFields';
import { mergeIntoUser } from '@/core/user/mergeIntoUser';
import { useLoad } from '@/lib/useLoad';

import { fetchOwnUser } from './findEmail';

/** For a screen that shows or edits what is stored of the member: another phone may have changed it. */
export function useOwnNews() {
  useLoad(['own news'], async (signal) => {
    const keepNewer = keepNewerFields();
    const me = await fetchOwnUser();
    if (me && !signal.aborted) await mergeIntoUser(me.id, keepNewer(me));
  });
}
