import { Fennik } from '@/core/api/Fennik';
import { readFailure } from '@/core/http/readFailure';
import { againAfterDrop } from '@/core/sending/againAfterDrop';
import { answerOr } from '@/core/sending/answerOr';
import { fetchProfile } from '@/core/store/sagas/socialListsApi';
import { updateFollowUnfollow, type FollowChange } from '@/core/store/slices/fennikUserActions';
import { store } from '@/core/store/store';
import { memberChanges } from '@/core/user/memberChanges';
import { readRecord, unwrapData } from '@/lib/read';
import { toast } from '@/ui/toast';

import { pvText } from './pvText';

export type FollowMethod = FollowChange['method'];

export interface FollowOutcome {
  res: unknown;
  /** The account is private, and its owner has been asked. */
  requested: boolean;
  followed: boolean;
}

/** What the server holds after a call without an answer: nothing, where it holds something else. */
async function findOutcome(userId: string, method: FollowMethod) {
  const { isFollowed, isRequested } = (await fetchProfile({ user_id: userId })).user;
  const holds = method === 'POST' ? isFollowed || isRequested : isFollowed === false && !isRequested;
  return holds ? { requested: !isFollowed } : undefined;
}

/** Follows with "POST" and unfollows with "DELETE". A failure rejects, and who is followed already is no failure. */
export async function followUser(userId: string, method: FollowMethod = 'POST'): Promise<FollowOutcome> {
  const send = () => answerOr(Fennik.followUnFollow(userId, method), () => findOutcome(userId, method));
  const res = await againAfterDrop(send).catch((error: unknown) => {
    // By another phone, or by a first try whose answer was lost.
    if (method === 'POST' && readFailure(error).code === 'FOLLOWED') return undefined;
    throw error;
  });
  const requested = method === 'POST' && readRecord(unwrapData(res)).requested === true;
  const followed = method === 'POST' && !requested;
  memberChanges.note(userId, { isFollowed: followed, isRequested: requested });
  if (requested) toast.show(pvText('pvRequestSent'));
  return { res, requested, followed };
}

/** `followUser`, with the member's follow lists and count kept in step. */
export async function changeFollow(userId: string, method: FollowMethod): Promise<FollowOutcome> {
  const outcome = await followUser(userId, method);
  if (!outcome.requested) store.dispatch(updateFollowUnfollow({ user_id: userId, method, isUser: true }));
  return outcome;
}
