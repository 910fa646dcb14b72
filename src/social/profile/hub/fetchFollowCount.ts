/*
 * Fetches the three counts of a profile, and throws when the answer has no data record, so that a
 * bad answer counts as a failure and not as zeros.
 */
import { Fennik } from '@/core/api/Fennik';
import { isRecord, readNumbers, readRecord } from '@/lib/read';

export type FollowCount = Record<'follower' | 'following' | 'likesReceived', number>;

export const NO_FOLLOW_COUNT: FollowCount = { follower: 0, following: 0, likesReceived: 0 };

export async function fetchFollowCount(userId: string): Promise<FollowCount> {
  const { data } = readRecord(await Fennik.getFollowCount(userId));
  if (!isRecord(data)) throw new Error('The answer holds no counts');
  return readNumbers(data, ['follower', 'following', 'likesReceived']);
}
