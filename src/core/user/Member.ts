import type { User } from './User';

/** A member as a profile or a list of people shows them. */
export interface Member extends User {
  isFollowed?: boolean;
  isDeactivated?: boolean;
  numberOfFollower?: number;
  numberOfFollowing?: number;
}
