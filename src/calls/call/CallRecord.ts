export interface CallRecord {
  id: string;
  /** "ringing", then "active". Any other value means that the call is over. */
  status: string;
  video: boolean;
  isGroup: boolean;
  /** Both of a group's call only. */
  groupName?: string;
  groupAvatar?: string;
  /** Who rings, or who adds this member. */
  caller: { username: string; avatarUrl?: string };
  /** This member is being added to a call that is under way. */
  added: boolean;
}
