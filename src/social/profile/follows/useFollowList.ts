import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { alphabetical } from '@/core/format/intl';
import { useIsOwnProfile } from '@/core/format/isOwnProfile';
import {
  getFollowersByUserID,
  getFollowingByUserID,
  updateFollowUnfollow,
} from '@/core/store/slices/fennikUserActions';
import { store } from '@/core/store/store';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useAppSelector } from '@/core/store/useAppSelector';
import { blockedMembers } from '@/core/user/blockedMembers';
import type { Member } from '@/core/user/Member';
import { memberChanges } from '@/core/user/memberChanges';
import { type Id, sameId } from '@/lib/sameId';
import { useKept } from '@/lib/useChanged';
import { useFailure } from '@/lib/useFailure';
import { useOnReturn } from '@/lib/useOnReturn';
import { type FollowMethod, followUser } from '@/social/post/actions/followUser';
import type { ListSource } from '@/ui/list/PagedList';

const REQUESTS = { follower: getFollowersByUserID, following: getFollowingByUserID };

/** Up to here all pages load by themselves, so that the name order is soon whole. */
const SOON_WHOLE = 500;
/** Less than a row. */
const AT_TOP_POINTS = 40;
const NOBODY: readonly Member[] = [];

/** In name order. Whoever comes in while the list is `isRead` further down stands below, or the reader would miss them. */
function useNameOrder(members: readonly Member[], isRead: boolean) {
  const [laid, setLaid] = useState({ members: NOBODY, rows: NOBODY, isRead });
  if (members === laid.members && isRead === laid.isRead) return laid.rows;
  const compare = alphabetical();
  const places = new Map(isRead ? laid.rows.map(({ id }, place) => [id, place]) : []);
  const placeOf = ({ id }: Member) => places.get(id) ?? places.size;
  const rows = [...members].sort(
    (a, b) => placeOf(a) - placeOf(b) || compare(a.username ?? '', b.username ?? ''),
  );
  setLaid({ members, rows, isRead });
  return rows;
}

const isUnfollowed = ({ isFollowed }: Member) => isFollowed === false;

/** Ends with the load that is under way. */
function whenLoaded(side: keyof typeof REQUESTS) {
  const { promise, resolve } = Promise.withResolvers<void>();
  const stop = store.subscribe(() => {
    if (!store.getState().fennikUser[`${side}Loading`]) resolve();
  });
  return promise.then(stop);
}

/** One of the store's two follow lists, in name order and in the shape that `PagedList` draws. */
export function useFollowList(side: keyof typeof REQUESTS, userId: Id) {
  const dispatch = useAppDispatch();
  const state = useAppSelector(({ fennikUser }) => fennikUser);
  const isUser = useIsOwnProfile(userId);
  const isHeld = sameId(state[`${side}Of`], userId);
  const page = isHeld ? state[`${side}Page`] : 0;
  const isLoading = state[`${side}Loading`];
  const isReload = state[`${side}Reloads`];
  const [isPulled, setPulled] = useState(false);
  const hasFailed = state[`${side}Error`];
  const hasMore = page > 0 && !state[`${side}LastPage`];
  const members = isHeld ? state[`${side}List`] : NOBODY;
  const [isRead, setRead] = useState(false);
  const rows = useNameOrder(members, isRead);
  const items = useKept(blockedMembers, [...rows], ({ id }) => id);

  // Before the first paint, which would otherwise show the last profile's list.
  useLayoutEffect(() => {
    dispatch(REQUESTS[side]({ user_id: userId, page_number: 1 }));
  }, [dispatch, side, userId]);

  // The store holds one list of a kind, and a screen opened above this one may have taken its place. An empty one leads to
  // people to follow, who belong into it by then.
  const isFilled = members.length > 0;
  useOnReturn(
    useIsFocused(),
    () => isFilled || dispatch(REQUESTS[side]({ user_id: userId, page_number: 1 })),
  );

  async function load(page_number: number) {
    const hasRemoved = side === 'following' && isUser && state.followingList.some(isUnfollowed);
    const isShort = page_number > 1 && hasRemoved;
    if (!isLoading) dispatch(REQUESTS[side]({ user_id: userId, page_number, isShort }));
  }

  const loadAhead = useEffectEvent(() => {
    if (hasMore && !hasFailed && members.length < SOON_WHOLE) void load(page + 1);
  });
  const isReloading = isLoading && isReload;
  useEffect(() => {
    if (!isReloading) loadAhead();
  }, [page, isReloading]);

  async function setFollow(member: Member, method: FollowMethod) {
    const { requested } = await followUser(member.id, method);
    const newFollowing = side === 'follower' ? { ...member, isFollowed: true } : undefined;
    if (!requested) dispatch(updateFollowUnfollow({ user_id: member.id, method, isUser, newFollowing }));
  }

  async function pull() {
    setPulled(true);
    const loaded = whenLoaded(side);
    dispatch(REQUESTS[side]({ user_id: userId, page_number: 1 }));
    await loaded;
    setPulled(false);
  }

  const reloadError = hasFailed && isReload ? state[`${side}Failure`] : undefined;
  useFailure(reloadError, () => load(1), page === 0);

  const beforeFirstPage = hasFailed ? 'failed' : 'loading';
  const source: ListSource<Member> = {
    status: page > 0 ? 'ready' : beforeFirstPage,
    items,
    idOf: ({ id }) => id,
    changes: memberChanges,
    hasMore,
    loadingMore: hasMore && isLoading && !isReload,
    moreFailed: hasMore && hasFailed && !isReload,
    error: reloadError,
    refreshing: isPulled,
    loadMore: () => load(page + 1),
    reload: () => load(1),
    refresh: pull,
  };

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setRead(nativeEvent.contentOffset.y > AT_TOP_POINTS);

  return { source, onScroll, isUser, setFollow };
}
