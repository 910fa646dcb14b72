import type { TeamMember, TeamRole } from '@/seller/team/teamRecords';

/** What the caller's role lets them do to a member. Nothing can be done to the owner, who has no id. */
export function memberActions(myRole: TeamRole | undefined, { id, role }: TeamMember) {
  const isOwner = myRole === 'OWNER';
  if (!id) return {};
  const newRole: TeamRole = role === 'MANAGER' ? 'SELLER' : 'MANAGER';
  return {
    newRole: isOwner ? newRole : undefined,
    canRemove: isOwner || (myRole === 'MANAGER' && role === 'SELLER'),
  };
}
