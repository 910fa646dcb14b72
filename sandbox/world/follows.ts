import { createMemberState } from '../kit/state.ts';
import { activeMembers, idOf, type Member, publicRecord } from './members.ts';

/** The ids that a member follows. Everybody starts with about two thirds of the others, and Ava and Liam follow each other. */
export const followedIds = createMemberState((memberId) => {
  const isSeeded = memberId <= idOf('zoe');
  const others = activeMembers().filter(
    ({ id, isPrivate }) => id !== memberId && id <= idOf('zoe') && !isPrivate,
  );
  return new Set(others.map(({ id }) => id).filter((id) => isSeeded && (id + memberId) % 3 !== 2));
});

export const followingsOf = (memberId: number) =>
  activeMembers().filter(({ id }) => followedIds(memberId).has(id));

export const followersOf = (memberId: number) =>
  activeMembers().filter(({ id }) => followedIds(id).has(memberId));

/** A row in a list of people, as `viewer` sees it. */
export const personRow = (member: Member, viewer: Member) => ({
  ...publicRecord(member),
  isFollowed: followedIds(viewer.id).has(member.id),
});
