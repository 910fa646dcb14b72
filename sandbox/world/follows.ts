import { activeMembers, type Member, publicRecord } from './members.ts';
import { follows } from './relations.ts';

export const followingsOf = (memberId: number) =>
  activeMembers().filter(({ id }) => follows.has(memberId, id));

export const followersOf = (memberId: number) =>
  activeMembers().filter(({ id }) => follows.has(id, memberId));

/** A row in a list of people, as `viewer` sees it. */
export const personRow = (member: Member, viewer: Member) => ({
  ...publicRecord(member),
  isFollowed: follows.has(viewer.id, member.id),
});
