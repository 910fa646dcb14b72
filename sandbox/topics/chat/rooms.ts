/*
 * Answers the chat list and its counters, opens rooms, and changes what a member has set for a
 * room. Pins, archive and mute marks, wallpaper and the cleared position live in the member's
 * seat, so changing them leaves the other seats alone. Leaving and deleting depend on the room
 * type: a GROUP loses seats, while another room is merely cleared for the caller. The two control
 * routes add extra chats and members in bulk.
 */
import type { Fields } from '../../kit/fields.ts';
import { pageOf } from '../../kit/paging.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api, control } from '../../kit/routes.ts';
import { emitTo } from '../../kit/socket.ts';
import { ago } from '../../kit/time.ts';
import { deliverNotice } from '../../world/chat/deliver.ts';
import { detailRecord, pictureUrl, summaryRecord } from '../../world/chat/records.ts';
import { peerIn } from '../../world/chat/Room.ts';
import {
  addRoom,
  getRoom,
  messagesFor,
  privateRoomOf,
  removeSeat,
  requireReachable,
  rooms,
  roomsOf,
  savedRoomOf,
  seatOf,
  unseenTotal,
} from '../../world/chat/rooms.ts';
import { storeWith } from '../../world/market/storeTeams.ts';
import { addMember, getMember } from '../../world/members.ts';

/**
 * Cleared rooms are filtered out first, while the room itself is at hand, because clearedId is
 * read from the seat; the archive and type filters then work on the summary record. Without
 * isArchived in the query archived rooms are left out, and without a type every type passes. The
 * latest updatedAt comes first.
 */
function listedRooms(memberId: number, query: Fields) {
  const type = query.optional.text('type');
  const isArchived = query.optional.flag('isArchived') ?? false;
  return (
    roomsOf(memberId)
      // A deleted chat comes back with its next message.
      .filter(
        (room) => seatOf(room, memberId).clearedId === undefined || messagesFor(room, memberId).length > 0,
      )
      .map((room) => summaryRecord(room, memberId))
      .filter((room) => room.isArchived === isArchived && (!type || room.type === type))
      .toSorted((a, b) => b.updatedAt.localeCompare(a.updatedAt))
  );
}

api.get('conversation', ({ me, query }) => ({ data: pageOf(listedRooms(me.id, query), query) }));

api.get('conversation/pinned', ({ me, query }) => ({
  data: { list: listedRooms(me.id, query).filter(({ isPinned }) => isPinned) },
}));

api.get('conversation/unseen', ({ me }) => ({ data: unseenTotal(me.id) }));

api.get('conversation/unseen-count', ({ me, query }) => ({
  data: unseenTotal(me.id, query.optional.text('type')),
}));

api.get('conversation/saved', ({ me }) => ({ data: summaryRecord(savedRoomOf(me.id), me.id) }));

/** The groups that both members of a direct chat are in. */
api.get('conversation/:id/common-groups', ({ me, params }) => {
  // Where peerIn finds no peer, the filter below rejects every room and the answer is an empty
  // list.
  const peerId = peerIn(getRoom(me.id, params.id), me.id);
  return {
    data: roomsOf(me.id)
      .filter(({ type, seats }) => type === 'GROUP' && peerId !== undefined && seats.has(peerId))
      .map((room) => summaryRecord(room, me.id)),
  };
});

api.get('conversation/:id', ({ me, params }) => ({ data: detailRecord(getRoom(me.id, params.id), me.id) }));

api.post('conversation/private', ({ me, body }) => ({
  data: summaryRecord(privateRoomOf(me.id, body.number('userId')), me.id),
}));

api.post('conversation/group', ({ me, body }) => {
  const userIds = body.numbers('userIds');
  // Runs over everybody before addRoom, so a refusal leaves no half-made group behind.
  for (const id of userIds) requireReachable(me.id, id, 'CHAT_ADD_BLOCKED');
  const room = addRoom('GROUP', [me.id, ...userIds], {
    ownerId: me.id,
    name: body.text('name').trim(),
    description: body.optional.text('description'),
    avatar: pictureUrl(body.optional.text('avatar')),
  });
  deliverNotice(room, me.id, 'CREATE_CONVERSATION');
  return { data: summaryRecord(room, me.id) };
});

/** The buyer and whoever may write to the store's customers open the same room. */
api.post('conversation/zibbo', ({ me, body }) => {
  const storeId = body.number('storeId');
  const ownerId = body.optional.number('storeOwnerId') ?? refuse(400, 'STORE_NO_OWNER');
  // Without a userId the caller is the buyer. With somebody else's id the caller acts for the
  // store, which is why storeWith is asked next.
  const buyerId = body.optional.number('userId') ?? me.id;
  if (ownerId === buyerId) refuse(400, 'STORE_OWN');
  if (me.id !== buyerId) storeWith(me.id, storeId, 'customers');
  // Checks the other side of the talk: a buyer is checked against the owner, and a person writing
  // for the store against the buyer.
  requireReachable(me.id, me.id === buyerId ? ownerId : buyerId, 'STORE_BLOCKED');
  // Searches the buyer's rooms, not the caller's, so a store has one room per buyer whoever opens
  // it first. The name and avatar from the body count only when the room is new.
  const room =
    roomsOf(buyerId).find((known) => known.storeId === storeId) ??
    addRoom('ZIBBO', [buyerId, ownerId], {
      storeId,
      ownerId,
      name: body.optional.text('name'),
      avatar: pictureUrl(body.optional.text('avatar')),
    });
  // Seats a team member who opens the room for the first time. An existing seat must not be
  // replaced, since it carries the member's read position and marks.
  if (!room.seats.has(me.id)) room.seats.set(me.id, { seenId: 0 });
  return { data: summaryRecord(room, me.id) };
});

// Each route flips its mark instead of setting it, so the same request sent twice restores the
// first state. A mark that was never set becomes true.
for (const [action, mark] of [
  ['pin', 'isPinned'],
  ['archive', 'isArchived'],
  ['toggle-mute', 'isMuted'],
] as const) {
  api.put(`conversation/:id/${action}`, ({ me, params }) => {
    const seat = seatOf(getRoom(me.id, params.id), me.id);
    seat[mark] = !seat[mark];
    return { data: { [mark]: seat[mark] } };
  });
}

api.put('conversation/:id/settings', ({ me, params, body }) => {
  const room = getRoom(me.id, params.id);
  // Tests for the key itself, so a body without wallpaper keeps the stored one instead of
  // overwriting it with undefined.
  if ('wallpaper' in body.raw) seatOf(room, me.id).wallpaper = body.optional.text('wallpaper');
  return { data: detailRecord(room, me.id) };
});

api.post('conversation/:id/leave', ({ me, params }) => {
  const room = getRoom(me.id, params.id);
  if (room.type === 'GROUP') {
    // The seat goes first, so the notice is delivered to a room that no longer holds the leaver.
    removeSeat(room, me.id);
    deliverNotice(room, me.id, 'LEAVE:1');
  } else clearChat(me.id, params.id);
  return { data: { ok: true } };
});

/** The other side keeps its copy. */
function clearChat(memberId: number, roomId: string) {
  const room = getRoom(memberId, roomId);
  const lastId = room.messages.at(-1)?.id ?? 0;
  // Puts a fresh seat in place of the old one, which also drops the pin, archive and mute marks,
  // the wallpaper and seenAt. If the last message is 40, both positions become 40. In an empty
  // room they become 0, which still counts as cleared because listedRooms compares clearedId with
  // undefined.
  room.seats.set(memberId, { seenId: lastId, clearedId: lastId });
  emitTo(memberId, 'CONVERSATION_DELETED', { data: { conversationId: room.id } });
}

api.delete('conversation/:id', ({ me, params }) => {
  const group = getRoom(me.id, params.id);
  if (group.type === 'GROUP') {
    if (group.ownerId !== me.id) refuse(403, 'CHAT_NO_PERMISSION');
    // A Map allows the current key to be removed while its keys are being walked, so no copy is
    // needed.
    for (const id of group.seats.keys()) removeSeat(group, id);
  } else clearChat(me.id, params.id);
  return { data: { ok: true } };
});

/** Gives a member `count` more chats, with "Guest 1" and so on, older than the seeded ones. */
control.post('chat/crowd', ({ body }) => {
  const { id } = getMember(body.text('member'));
  for (let number = 1; number <= body.number('count'); number++) {
    const guest = addMember({ username: `guest${number}`, firstName: 'Guest', lastName: String(number) });
    // Guest 1 gets a chat from 31 days ago, guest 2 one from 32 days ago, and so on.
    addRoom('PRIVATE', [id, guest.id], { ownerId: id, createdAt: ago({ days: 30 + number }) });
  }
  return { ok: true };
});

/** Adds `count` members to a group, with "Walker 1" and so on. */
control.post('chat/fill', ({ body }) => {
  const room = found(rooms().find(({ id }) => id === body.number('room')));
  for (let number = 1; number <= body.number('count'); number++) {
    const { id } = addMember({ username: `walker${number}`, firstName: 'Walker', lastName: String(number) });
    room.seats.set(id, { seenId: 0 });
  }
  return { ok: true };
});
