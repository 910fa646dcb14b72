import { partition } from 'es-toolkit';

import type { ChatTab } from '@/chat/core/chatKinds';
import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { plainMentions } from '@/core/format/mentions';
import { matcherFor } from '@/lib/matcherFor';

/** A locked room is found by its name only, or the search would give away what was said in it. */
export function filterChatRooms(
  rooms: readonly ChatRoomSummary[],
  search: string,
  lockedIds?: ReadonlySet<string>,
): readonly ChatRoomSummary[] {
  if (!search.trim()) return rooms;
  const fits = matcherFor(search);
  return rooms.filter(({ id, name, otherUser, lastMessage }) => {
    const said = lockedIds?.has(id) ? '' : plainMentions(lastMessage?.content);
    return fits(name, otherUser?.username, otherUser?.name, otherUser?.fullName, said);
  });
}

/** A pinned room goes first; an unpinned one goes right after those that are still pinned. */
export function withPin(rooms: ChatRoomSummary[], roomId: string, isPinned: boolean): ChatRoomSummary[] {
  const [[room], others] = partition(rooms, ({ id }) => id === roomId);
  if (!room) return rooms;
  const changed = { ...room, isPinned };
  if (isPinned) return [changed, ...others];
  const [pinned, rest] = partition(others, (other) => other.isPinned);
  return [...pinned, changed, ...rest];
}

/** Among groups and archived rooms, the member deletes only what they own and leaves the rest. */
export function leavesInsteadOfDeleting(room: ChatRoomSummary, tab: ChatTab, userId: string): boolean {
  return (tab === 'GROUP' || tab === 'ARCHIVE') && room.ownerId !== userId;
}
