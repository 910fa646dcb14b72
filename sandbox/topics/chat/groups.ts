/*
 * Manages group rooms: members, admins, permissions, restrictions, bans and invite links. Changes
 * by an admin begin with getManagedRoom, or with getTarget when they concern one person, which
 * also compares ranks. A seat in room.seats is what makes somebody a member; admit and expel add
 * and remove seats and deliver the matching notices. They check no rights themselves, so callers
 * must do that first.
 */
import { randomUUID } from 'node:crypto';

import { matches, pageOf } from '../../kit/paging.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { fromNow } from '../../kit/time.ts';
import { deliverNotice } from '../../world/chat/deliver.ts';
import { detailRecord, pictureUrl } from '../../world/chat/records.ts';
import { isAdmin, type Room, toggled } from '../../world/chat/Room.ts';
import {
  getManagedRoom,
  getRoom,
  removeSeat,
  requireReachable,
  rooms,
  seatOf,
} from '../../world/chat/rooms.ts';
import { getMember, publicRecord } from '../../world/members.ts';

const OK = { data: { ok: true } };

function restrictionOf(room: Room, memberId: number) {
  const { mutedUntil, mutedForever, textOnly } = seatOf(room, memberId);
  return { mutedUntil, mutedForever, textOnly };
}

const permissionsAnswer = (room: Room, memberId: number) => ({
  data: {
    permissions: room.rules,
    me: { ...restrictionOf(room, memberId), isAdmin: isAdmin(room, memberId) },
  },
});

/**
 * Nobody may act on the owner, and only the owner may act on an admin. Everyone else is open to
 * any admin.
 */
function requireOutranks(room: Room, adminId: number, userId: number) {
  if (userId === room.ownerId) refuse(403, 'CHAT_NOT_ON_OWNER');
  if (isAdmin(room, userId) && adminId !== room.ownerId) refuse(403, 'CHAT_NOT_ON_ADMIN');
}

/** The member whom an admin acts on. */
function getTarget(adminId: number, params: { id: string; userId: string }) {
  // The right to manage is checked before the target is looked up. The target needs no seat, which
  // lets a ban be lifted after the person has been removed.
  const room = getManagedRoom(adminId, params.id);
  const { id: userId } = getMember(params.userId);
  requireOutranks(room, adminId, userId);
  return { room, userId };
}

/**
 * Looks only at people without a seat, so naming a present member is harmless. It changes nothing,
 * and one refusal stops the whole request before anybody is admitted.
 */
function requireAddable(room: Room, adminId: number, userIds: number[]) {
  for (const id of userIds.filter((added) => !room.seats.has(added))) {
    if (room.bannedIds.includes(id)) refuse(403, 'CHAT_USER_BANNED');
    requireReachable(adminId, id, 'CHAT_ADD_BLOCKED');
  }
}

function admit(room: Room, actorId: number, userIds: number[]) {
  const newcomers = userIds.filter((id) => !room.seats.has(id));
  // A newcomer starts with the latest message as seen, so older ones do not count as unread; in an
  // empty room that is 0.
  for (const id of newcomers) room.seats.set(id, { seenId: room.messages.at(-1)?.id ?? 0 });
  // One notice covers the whole group of newcomers, and none is sent if all were already seated.
  if (newcomers.length > 0) deliverNotice(room, actorId, `ADD_MEMBER:${newcomers.length}`);
}

function expel(room: Room, adminId: number, userId: number) {
  removeSeat(room, userId);
  deliverNotice(room, adminId, 'REMOVE_MEMBER:1');
  return OK;
}

/**
 * Makes the list the new membership, but keeps the acting admin even when the list leaves them
 * out. With seats 1, 2 and 3, admin 1 and the list 2, 4, member 3 goes and 4 comes. All checks run
 * before the first removal, so a refusal leaves the room as it was.
 */
function replaceMembers(room: Room, adminId: number, userIds: number[]) {
  const removed = [...room.seats.keys()].filter((id) => id !== adminId && !userIds.includes(id));
  for (const id of removed) requireOutranks(room, adminId, id);
  requireAddable(room, adminId, userIds);
  for (const id of removed) expel(room, adminId, id);
  admit(room, adminId, userIds);
}

api.put('conversation/:id', ({ me, params, body: { optional: changes } }) => {
  const room = getManagedRoom(me.id, params.id);
  const userIds = changes.numbers('userIds');
  // Without userIds the members stay; an empty list would remove everybody but the admin.
  if (userIds) replaceMembers(room, me.id, userIds);
  room.name = changes.text('name') ?? room.name;
  room.description = changes.text('description') ?? room.description;
  room.avatar = pictureUrl(changes.text('avatar')) ?? room.avatar;
  return { data: detailRecord(room, me.id) };
});

api.put('conversation/:id/admin', ({ me, params, body }) => {
  // The id comes from the body here and is made into text to fit getTarget, which refuses the
  // owner as a target.
  const { room, userId } = getTarget(me.id, { id: params.id, userId: String(body.number('userId')) });
  // Other admins get this far when the target is no admin, so the owner's sole right to appoint
  // needs its own check.
  if (me.id !== room.ownerId) refuse(403, 'CHAT_NO_PERMISSION');
  if (!room.seats.has(userId)) refuse(404, 'USER_NOT_FOUND');
  room.adminIds = toggled(room.adminIds, userId);
  return OK;
});

api.get('conversation/:id/permissions', ({ me, params }) =>
  permissionsAnswer(getRoom(me.id, params.id), me.id),
);

api.put('conversation/:id/permissions', ({ me, params, body }) => {
  const room = getManagedRoom(me.id, params.id);
  // Merges into the rules, so a permission that is not sent keeps its value.
  Object.assign(room.rules, body.record('permissions').raw);
  return permissionsAnswer(room, me.id);
});

api.get('conversation/:id/members', ({ me, params, query }) => {
  const room = getRoom(me.id, params.id);
  const people = [...room.seats.keys()]
    .map((id) => ({ ...publicRecord(getMember(id)), ...restrictionOf(room, id) }))
    .filter(({ username, fullName }) => matches(query.optional.text('search'), username, fullName));
  return { data: pageOf(people, query) };
});

api.post('conversation/:id/members', ({ me, params, body }) => {
  const room = getManagedRoom(me.id, params.id);
  const userIds = body.numbers('userIds');
  requireAddable(room, me.id, userIds);
  admit(room, me.id, userIds);
  return OK;
});

api.delete('conversation/:id/members/:userId', ({ me, params }) => {
  const { room, userId } = getTarget(me.id, params);
  return expel(room, me.id, userId);
});

api.put('conversation/:id/members/:userId/restrict', ({ me, params, body }) => {
  const { room, userId } = getTarget(me.id, params);
  const seat = seatOf(room, userId);
  seat.textOnly = body.optional.flag('textOnly') ?? seat.textOnly;
  // Tests for the key itself, so a request that only sets textOnly leaves the mute alone.
  if ('mute' in body.raw) {
    seat.mutedForever = body.raw.mute === 'forever';
    // Forever also gets an end date, about a hundred years off. Otherwise a number is a length in
    // seconds: 60 mutes for a minute, and 0 lifts the mute.
    if (seat.mutedForever) seat.mutedUntil = fromNow({ days: 36_500 });
    else seat.mutedUntil = body.number('mute') > 0 ? fromNow({ seconds: body.number('mute') }) : undefined;
  }
  return { data: restrictionOf(room, userId) };
});

api.post('conversation/:id/members/:userId/ban', ({ me, params }) => {
  const { room, userId } = getTarget(me.id, params);
  // The set keeps a second ban from listing the same id twice.
  room.bannedIds = [...new Set([...room.bannedIds, userId])];
  return expel(room, me.id, userId);
});

api.delete('conversation/:id/members/:userId/ban', ({ me, params }) => {
  const { room, userId } = getTarget(me.id, params);
  // Lifts the ban only; the person has to be added or join again to get a seat.
  room.bannedIds = room.bannedIds.filter((id) => id !== userId);
  return OK;
});

api.get('conversation/:id/bans', ({ me, params }) => ({
  data: getManagedRoom(me.id, params.id)
    .bannedIds.map(getMember)
    .map(({ id, fullName, username }) => ({ userId: id, name: fullName, username })),
}));

const getInvitedRoom = (code: string) =>
  found(
    rooms().find(({ inviteCode }) => inviteCode === code),
    'INVITE_NOT_FOUND',
  );

api.post('conversation/:id/invite', ({ me, params, body }) => {
  const room = getManagedRoom(me.id, params.id);
  // The code stays the same until a reset is asked for, after which the old one finds no room.
  if (!room.inviteCode || body.optional.flag('reset')) room.inviteCode = randomUUID().slice(0, 8);
  return { data: { code: room.inviteCode } };
});

api.get('conversation/invite/:code', ({ params }) => {
  const { name, avatar, description, seats } = getInvitedRoom(params.code);
  return { data: { name, avatar, description, members: seats.size } };
});

api.post('conversation/invite/:code/join', ({ me, params }) => {
  const room = getInvitedRoom(params.code);
  if (room.bannedIds.includes(me.id)) refuse(403, 'CHAT_BANNED');
  // Does nothing for somebody already seated, so following the link twice gives the room's id
  // again without a second notice.
  admit(room, me.id, [me.id]);
  return { data: { conversationId: room.id } };
});
