import { Fennik } from '@/core/api/Fennik';
import { updateFollowUnfollow, type FollowChange } from '@/core/store/slices/fennikUserActions';
import { store } from '@/core/store/store';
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

/** Follows with "POST" and unfollows with "DELETE". A failure rejects. */
export async function followUser(userId: string, method: FollowMethod = 'POST'): Promise<FollowOutcome> {
  const res = await Fennik.followUnFollow(userId, method);
  const requested = method === 'POST' && readRecord(unwrapData(res)).requested === true;
  if (requested) toast.show(pvText('pvRequestSent'));
  return { res, requested, followed: method === 'POST' && !requested };
}

/** `followUser`, with the member's follow lists and count kept in step. */
export async function changeFollow(userId: string, method: FollowMethod): Promise<FollowOutcome> {
  const outcome = await followUser(userId, method);
  if (!outcome.requested) store.dispatch(updateFollowUnfollow({ user_id: userId, method, isUser: true }));
  return outcome;
}
