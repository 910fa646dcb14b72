/*
 * Answers who may take part in calls and meetings: how a member appears in a media room, who may
 * start one in a chat, and whom a member can add. The candidates come from private chats and
 * follows, or from all active members when there is a search.
 */
import { matches } from '../../kit/paging.ts';
import { refuse } from '../../kit/refuse.ts';
import { requireUnblocked } from '../chat/drafts.ts';
import { isAdmin, othersIn, type Room } from '../chat/Room.ts';
import { roomsOf } from '../chat/rooms.ts';
import { activeMembers, findMember, type Member, publicRecord } from '../members.ts';
import { eitherBlocks, follows } from '../relations.ts';

/** How a member stands in a media room. */
export const guestOf = ({ id, username, fullName, avatarUrl }: Member, admin = false) => ({
  identity: String(id),
  name: fullName,
  metadata: { username, avatarUrl, admin },
});

/** Who may start a call or a meeting in a chat. */
export function requireMayStart(room: Room, member: Member): void {
  if (room.type !== 'GROUP') return requireUnblocked(room, member.id);
  // Only an explicit false closes calls to ordinary members; a group that never set the rule
  // allows them.
  if (room.rules.startCalls === false && !isAdmin(room, member.id)) refuse(403, 'GROUP_CALLS_DISABLED');
}

const peersOf = (id: number) =>
  roomsOf(id)
    .filter(({ type }) => type === 'PRIVATE')
    .flatMap((room) => othersIn(room, id));

/** Whom a member can add: without a search, those they know. */
export function addCandidates(me: Member, q: string | undefined, invited: (id: number) => boolean) {
  const recent = peersOf(me.id);
  const known = new Set([...recent, ...follows.from(me.id), ...follows.to(me.id)]);
  // The first match wins, so someone with a private chat who is also followed counts as recent.
  const sourceOf = (id: number) => {
    if (recent.includes(id)) return 'recent';
    if (follows.has(me.id, id)) return 'following';
    return follows.has(id, me.id) ? 'follower' : null;
  };
  // Ids that findMember doesn't know vanish here, because an empty array adds nothing to flatMap.
  const people = q ? activeMembers() : [...known].flatMap((id) => findMember(id) ?? []);
  return people
    .filter(({ id, username, fullName, status }) => {
      const isThere = status === 'active' && id !== me.id && !eitherBlocks(me.id, id);
      return isThere && matches(q?.replace('@', ''), username, fullName);
    })
    .map((member) => {
      const { id, username, fullName, avatarUrl } = publicRecord(member);
      return { id, username, fullName, avatarUrl, source: sourceOf(member.id), invited: invited(member.id) };
    });
}
