import { readBoolean, readNumber, readOneOf, readRecord } from '@/lib/read';

import { readUser, type User } from './User';

/** A member as a profile or a list of people shows them. */
export interface Member extends User {
  isFollowed?: boolean;
  /** The signed-in member's follow request waits for an answer. */
  isRequested?: boolean;
  /** The signed-in member may not see this member's posts and lists. */
  contentLocked?: boolean;
  blockedByMe?: boolean;
  /** Null says that the member has none. */
  corvinBadge?: 'pro' | 'premium' | null;
  isDeactivated?: boolean;
  numberOfFollower?: number;
  numberOfFollowing?: number;
}

export function readMember(value: unknown): Member | undefined {
  const user = readUser(value);
  const sent = readRecord(value);
  return (
    user && {
      ...user,
      isFollowed: readBoolean(sent.isFollowed),
      isRequested: readBoolean(sent.isRequested),
      contentLocked: readBoolean(sent.contentLocked),
      blockedByMe: readBoolean(sent.blockedByMe),
      corvinBadge: readOneOf(sent.corvinBadge, ['pro', 'premium', null]),
      isDeactivated: readBoolean(sent.isDeactivated),
      numberOfFollower: readNumber(sent.numberOfFollower),
      numberOfFollowing: readNumber(sent.numberOfFollowing),
    }
  );
}
