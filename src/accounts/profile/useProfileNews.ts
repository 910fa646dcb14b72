import { useAppSelector } from '@/core/store/useAppSelector';
import { keepNewerFields } from '@/core/user/keepNewerFields';
import { mergeIntoUser } from '@/core/user/mergeIntoUser';
import type { User } from '@/core/user/User';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { useAppState } from '@/platform/appState';

import { fetchOwnUser } from './findEmail';
import { hasCustomUsername } from './hasCustomUsername';
import { isProfileComplete } from './isProfileComplete';
import { useNeedsProfileMedia } from './useNeedsProfileMedia';

const isWhole = (user: User) =>
  isProfileComplete(user) && hasCustomUsername(user) && user.emailVerifiedAt !== undefined;

/**
 * Whoever is held back for what their profile lacks may have seen to it on another phone, or in a mail. So each start and
 * each return to the app looks again.
 */
export function useProfileNews() {
  const lacksMedia = useNeedsProfileMedia();
  const isHeld = useAppSelector(
    ({ appReducer: { user } }) => user !== null && (lacksMedia || !isWhole(user)),
  );

  useLoadWhile(useAppState() === 'active' && isHeld, async (signal) => {
    const keepNewer = keepNewerFields();
    const me = await fetchOwnUser();
    if (me && !signal.aborted) await mergeIntoUser(me.id, keepNewer(me));
  });
}
