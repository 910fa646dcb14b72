/*
 * Keeps the sandbox's chat rooms in one shared array and decides what a member finds there. Access
 * hangs on the seat: room lookups start from roomsOf, which filters on seats, and message lookups
 * go on through messagesFor, which drops what that member can no longer see. Unseen counts rest on
 * the same two steps. Opening a private room first looks for one that the two already share, and
 * checks blocks and the protection of minors just when a new one is needed.
 */
import { found, refuse } from '../../kit/refuse.ts';
import { emitTo } from '../../kit/socket.ts';
import { createState } from '../../kit/state.ts';
import { ago, now } from '../../kit/time.ts';
import { isApproved, isSupervised } from '../family/supervision.ts';
import { getMember, idOf } from '../members.ts';
import { eitherBlocks } from '../relations.ts';
import { buildRoom, isAdmin, type Message, type Room } from './Room.ts';
import { seededRooms } from './seededRooms.ts';

export const rooms = createState(seededRooms);

/** When each member's app last said that it was open. */
export const onlineTimes = createState(
  () =>
    new Map([
      [idOf('liam'), ago({ seconds: 5 })],
      [idOf('maya'), ago({ minutes: 30 })],
    ]),
);

export function addRoom(...details: Parameters<typeof buildRoom>): Room {
  // Read first, so that the seeded rooms take their ids before this one.
  const all = rooms();
  const room = buildRoom(...details);
  all.push(room);
  return room;
}

export const roomsOf = (memberId: number) => rooms().filter(({ seats }) => seats.has(memberId));

/** A room that the member is not in does not exist for them. */
export const getRoom = (memberId: number, id: string | number) =>
  found(
    roomsOf(memberId).find((room) => room.id === Number(id)),
    'CONVERSATION_NOT_FOUND',
  );

export function getManagedRoom(memberId: number, id: string): Room {
  // Runs first, so an outsider gets CONVERSATION_NOT_FOUND and only a seated member is told that
  // admin rights are missing.
  const room = getRoom(memberId, id);
  return isAdmin(room, memberId) ? room : refuse(403, 'CHAT_ADMIN_REQUIRED');
}

export const seatOf = (room: Room, memberId: number) => found(room.seats.get(memberId), 'USER_NOT_FOUND');

export function removeSeat(room: Room, memberId: number): void {
  room.seats.delete(memberId);
  room.adminIds = room.adminIds.filter((id) => id !== memberId);
  emitTo(memberId, 'CONVERSATION_DELETED', { data: { conversationId: room.id } });
}

/** What the member can still see of a room, oldest first. */
export function messagesFor(room: Room, memberId: number): Message[] {
  // Ids up to and including clearedId are hidden: with 20, message 20 is gone and 21 still shows.
  // A member without a seat is refused here.
  const { clearedId = 0 } = seatOf(room, memberId);
  return room.messages.filter(
    ({ id, expiresAt, deleteType, deleteForUserIds }) =>
      id > clearedId &&
      (!expiresAt || expiresAt > now()) &&
      deleteType !== 'all' &&
      !deleteForUserIds.includes(memberId),
  );
}

export function getMessage(
  memberId: number,
  params: { id: string; messageId: string },
  code = 'MESSAGE_NOT_FOUND',
) {
  const room = getRoom(memberId, params.id);
  return {
    room,
    message: found(
      messagesFor(room, memberId).find(({ id }) => id === Number(params.messageId)),
      code,
    ),
  };
}

export function unseenCount(room: Room, memberId: number): number {
  const { seenId } = seatOf(room, memberId);
  // With seenId 10 and messages 9, 11 and 12 visible, 12 being the member's own, the count is 1.
  return messagesFor(room, memberId).filter(
    ({ id, senderId, isBotMessage }) => id > seenId && senderId !== memberId && !isBotMessage,
  ).length;
}

export const unseenTotal = (memberId: number, type?: string) =>
  roomsOf(memberId)
    .filter((room) => !seatOf(room, memberId).isArchived && (!type || room.type === type))
    .reduce((total, room) => total + unseenCount(room, memberId), 0);

/** The two could talk, as far as they themselves decide. */
export function requireOnTerms(memberId: number, peerId: number, blockedCode = 'CHAT_BLOCKED'): void {
  if (getMember(peerId).status !== 'active') refuse(403, 'USER_UNAVAILABLE');
  if (eitherBlocks(memberId, peerId)) refuse(403, blockedCode);
}

export function requireReachable(memberId: number, peerId: number, blockedCode?: string): void {
  requireOnTerms(memberId, peerId, blockedCode);
  // Approval decides for a supervised peer; for others it matters whether the sender is a minor
  // too. The next line looks at the result for minor peers alone, so an adult peer stays reachable
  // whatever it is.
  const isOpen = isSupervised(peerId) ? isApproved(peerId, memberId) : getMember(memberId).isMinor;
  if (getMember(peerId).isMinor && !isOpen) refuse(403, 'MINOR_PROTECTED');
}

export const savedRoomOf = (memberId: number) =>
  roomsOf(memberId).find(({ isSaved }) => isSaved) ??
  addRoom('PRIVATE', [memberId], { isSaved: true, ownerId: memberId });

export function privateRoomOf(memberId: number, peerId: number): Room {
  // Has to come before the search: the member sits in all of their own rooms, so looking for
  // themselves as the peer would match the first private chat with anybody.
  if (memberId === peerId) return savedRoomOf(memberId);
  const known = roomsOf(memberId).find(({ type, seats }) => type === 'PRIVATE' && seats.has(peerId));
  // A room that exists is returned without the checks below, which guard only the opening of a new
  // one.
  if (known) return known;
  // The room of a supervised child opens to all: a parent decides about what is written there.
  (isSupervised(peerId) ? requireOnTerms : requireReachable)(memberId, peerId);
  return addRoom('PRIVATE', [memberId, peerId], { ownerId: memberId });
}
