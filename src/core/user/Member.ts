import { readBoolean, readNumber, readRecord } from '@/lib/read';

import { readUser, type User } from './User';

/** A member as a profile or a list of people shows them. */
export interface Member extends User {
  isFollowed?: boolean;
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
      isDeactivated: readBoolean(sent.isDeactivated),
      numberOfFollower: readNumber(sent.numberOfFollower),
      numberOfFollowing: readNumber(sent.numberOfFollowing),
    }
  );
}
