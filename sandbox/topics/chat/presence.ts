/*
 * Keeps track of who is online, what has been read and who is typing, and passes changes on over
 * the socket. Marking a room as seen writes into the caller's own seat, and peerSeenAt reads the
 * same field from the other seats. Connecting or pinging stamps onlineTimes, from which the
 * users-online route answers.
 */
import { api } from '../../kit/routes.ts';
import { emitTo, onSocket } from '../../kit/socket.ts';
import { createMemberState } from '../../kit/state.ts';
import { now } from '../../kit/time.ts';
import { othersIn, type Room } from '../../world/chat/Room.ts';
import { getRoom, onlineTimes, roomsOf, seatOf, unseenTotal } from '../../world/chat/rooms.ts';

const readReceipts = createMemberState(() => ({ enabled: true }));

/** The time up to which everybody else has seen the room. Hiding one's own receipts hides the others'. */
export function peerSeenAt(room: Room, memberId: number): string | null {
  // One member with receipts off, the viewer included, hides the time for the whole room.
  if (![...room.seats.keys()].every((id) => readReceipts(id).enabled)) return null;
  // The earliest time wins: with 10:00 and 10:05 the answer is 10:00. A member who has seen
  // nothing counts as an empty text, which sorts first and turns the result into null.
  return (
    othersIn(room, memberId)
      .map((id) => seatOf(room, id).seenAt ?? '')
      .toSorted()[0] || null
  );
}

api.get('conversation/prefs/read-receipts', ({ me }) => ({ data: readReceipts(me.id) }));

api.put('conversation/prefs/read-receipts', ({ me, body }) => ({
  data: Object.assign(readReceipts(me.id), { enabled: body.flag('enabled') }),
}));

api.post('conversation/:id/seen', ({ me, params }) => {
  const room = getRoom(me.id, params.id);
  Object.assign(seatOf(room, me.id), { seenAt: now(), seenId: room.messages.at(-1)?.id ?? 0 });
  const data = { conversationId: room.id, unseenTotal: unseenTotal(me.id) };
  // Only to the reader's own devices: whoever hears it marks the room read.
  emitTo(me.id, 'CHAT_READ', { data });
  return { data };
});

api.get('user/users-online', ({ query }) => ({
  data: query.numbers('userIds').map((userId) => ({ userId, onlineAt: onlineTimes().get(userId) })),
}));

for (const event of ['connect', 'ONLINE_PING'])
  onSocket(event, ({ me }) => {
    const onlineAt = now();
    onlineTimes().set(me.id, onlineAt);
    // The set lists somebody who shares several rooms with the member once.
    const acquaintances = new Set(roomsOf(me.id).flatMap((room) => othersIn(room, me.id)));
    emitTo([...acquaintances], 'USER_ONLINE', { userId: me.id, onlineAt });
  });

onSocket('CHAT_TYPING', ({ me: { id: userId, username, avatarUrl }, payload }) => {
  const room = getRoom(userId, payload.text('conversationId'));
  emitTo(othersIn(room, userId), 'CHAT_TYPING', {
    data: { conversationId: room.id, userId, username, avatarUrl, typing: payload.flag('typing') },
  });
});
