/*
 * Brings chats and people into one shape, so that the forward sheet can list, match and pick them
 * alike. `roomToTarget` and `personToTarget` build the targets, and `shownTargets` merges them for
 * a query.
 */
import { uniqBy } from 'es-toolkit';

import type { ConversationTypeEnum } from '@/chat/core/chatKinds';
import type { MessageSender } from '@/chat/core/ChatMessage';
import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { writesToStore } from '@/chat/core/writesToStore';
import { dotted } from '@/core/format/dotted';
import { cleanProfileUrl } from '@/core/format/urls';
import { matcherFor } from '@/lib/matcherFor';

export const FORWARD_MAX = 5;

export interface ForwardTarget {
  /**
   * The prefix keeps user 7 (`u7`) and room 7 (`r7`) apart in one list.
   */
  key: string;
  /** Absent for a person found by search. */
  roomId?: string;
  /**
   * Absent for groups and for store chats that somebody else owns.
   */
  userId?: string;
  name: string;
  avatar?: string;
  kind: ConversationTypeEnum;
}

export function personToTarget({ id, username = '', avatarUrl }: MessageSender): ForwardTarget {
  return {
    key: `u${id}`,
    userId: id,
    name: `@${username}`,
    avatar: cleanProfileUrl(avatarUrl),
    kind: 'PRIVATE',
  };
}

export function roomToTarget(
  { id, type, name = '', avatarUrl, ownerId, otherUser }: ChatRoomSummary,
  meId: string,
): ForwardTarget | undefined {
  const room = { key: `r${id}`, roomId: id, kind: type };
  const person = otherUser && personToTarget(otherUser);
  if (type === 'GROUP') return { ...room, name, avatar: avatarUrl };
  // A store chat of which the member is the owner passes this by and is shown as the other person.
  if (type === 'ZIBBO' && ownerId !== meId) {
    const isBuyer = writesToStore(meId, ownerId, otherUser?.id);
    return { ...room, name: dotted(!isBuyer && person?.name, name), avatar: avatarUrl };
  }
  // The room is spread last, so its key and kind replace those of the person: `u4` becomes `r502`.
  // Without another user there is no target.
  return person && { ...person, ...room };
}

/** A person and the private chat with that person are one target. */
export const isSameTarget = (a: ForwardTarget, b: ForwardTarget) =>
  a.key === b.key || (a.kind === 'PRIVATE' && b.kind === 'PRIVATE' && a.userId === b.userId);

/** Somebody whom the search finds by their name stands there with their chat, which shows the username alone. */
export function shownTargets(
  rooms: readonly ForwardTarget[],
  people: readonly ForwardTarget[],
  query: string,
): readonly ForwardTarget[] {
  // A lone `@` leaves no word and so lists every room.
  const word = query.trim().replace(/^@/, '');
  if (!word) return rooms;
  const fits = matcherFor(word);
  const fitting = rooms.filter(({ name }) => fits(name));
  // A person with a chat is replaced by it, so a chat that also fits by name appears twice under
  // one key, and `uniqBy` keeps the first.
  const found = people.map((person) => rooms.find((room) => isSameTarget(room, person)) ?? person);
  return uniqBy([...fitting, ...found], ({ key }) => key);
}
