import type { GroupRules, MemberRestriction } from '@/chat/core/GroupPermissions';
import { groupPerms } from '@/chat/core/groupPerms';
import type { groupStrings } from '@/chat/groups/groupStrings';
import { dotted } from '@/core/format/dotted';
import { phoneMoment } from '@/core/format/phoneDates';
import type { User } from '@/core/user/User';
import type { StringsOf } from '@/i18n/definePack';
import { createRecordChanges } from '@/lib/createRecordChanges';

/** A member in one group: what is allowed to them differs from group to group. */
export interface GroupSeat {
  id: string;
  user: User;
  restriction: MemberRestriction;
}

export const seatChanges = createRecordChanges<GroupSeat>();
export const ruleChanges = createRecordChanges<GroupRules & { id: string }>();

export async function fetchSeats(roomId: string, page: number, search: string) {
  const { items, hasMore } = await groupPerms.members(roomId, page, search);
  return {
    hasMore,
    items: items.map(({ mutedUntil, mutedForever, textOnly, ...user }): GroupSeat => ({
      id: `${roomId}:${user.id}`,
      user,
      restriction: { mutedUntil, mutedForever, textOnly },
    })),
  };
}

export async function fetchRules(roomId: string) {
  return { id: roomId, ...(await groupPerms.info(roomId)).permissions };
}

/** Only an end makes a member count as muted, also one who is muted for good. */
export function restrictionNote(
  { mutedUntil, mutedForever, textOnly }: MemberRestriction,
  strings: StringsOf<typeof groupStrings>,
): string {
  const until = mutedUntil && `${strings.gpMutedUntilShort} ${phoneMoment(mutedUntil)}`;
  return dotted(until && (mutedForever ? strings.gpMutedForever : until), textOnly && strings.gpTextOnly);
}

interface Standing {
  ownerId?: string;
  adminIds: readonly string[];
}

/** The owner acts on everybody else, an admin on plain members only. */
export function mayActOn({ ownerId, adminIds }: Standing, meId: string, userId: string): boolean {
  if (userId === meId || userId === ownerId) return false;
  return meId === ownerId || (adminIds.includes(meId) && !adminIds.includes(userId));
}
