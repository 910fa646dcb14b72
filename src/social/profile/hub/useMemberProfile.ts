import { useIsFocused } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';

import { onForegroundPush } from '@/core/push/foregroundPushes';
import type { PushPayload } from '@/core/push/PushPayload';
import {
  dropUserProfileLoad,
  getUserProfileById,
  updateFennikProfile,
} from '@/core/store/slices/fennikUserActions';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useAppSelector } from '@/core/store/useAppSelector';
import { RecordNews } from '@/lib/recordNews';
import { type Id, sameId } from '@/lib/sameId';
import { useFailure } from '@/lib/useFailure';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

/** Another member's record, from the one place in the store that stacked profiles share. */
export function useMemberProfile(userId: Id) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const held = useAppSelector(({ fennikUser: { user } }) => (sameId(user?.id, userId) ? user : null));
  const hasError = useAppSelector((state) => state.fennikUser.userProfileError);
  const error = useAppSelector((state) => state.fennikUser.userProfileFailure);
  const reload = () => dispatch(getUserProfileById({ user_id: userId }));

  // A covered profile goes on drawing what it last held, so it keeps its tab and its scroll position.
  const [lastHeld, setLastHeld] = useState(held);
  if (held && held !== lastHeld) setLastHeld(held);

  // Before the first paint, which would otherwise show the last profile's failure.
  useLayoutEffect(() => {
    dispatch(getUserProfileById({ user_id: userId }));
    return () => void dispatch(dropUserProfileLoad({ user_id: userId }));
  }, [dispatch, userId]);
  // A screen above may have taken the store's place, or followed or blocked the member.
  useOnReturn(useIsWatched(), reload);
  const lookAgain = useEffectEvent(reload);
  const onNews = use(RecordNews);
  useEffect(() => onNews(() => void lookAgain()), [onNews]);
  // They follow now, or have accepted a request.
  const hear = useEffectEvent(({ type, fromUserId }: PushPayload) => {
    if (isFocused && type === '2' && sameId(fromUserId, userId)) void reload();
  });
  useEffect(() => onForegroundPush((push) => hear(push)), []);

  function setBlocked(blockedByMe: boolean) {
    dispatch(updateFennikProfile({ id: String(userId), blockedByMe }));
    // A block also ends the follow.
    reload();
  }

  const failed = isFocused && hasError && !held;
  useFailure(hasError ? error : undefined, reload, failed);
  return { user: held ?? lastHeld, failed, error, reload, setBlocked };
}
