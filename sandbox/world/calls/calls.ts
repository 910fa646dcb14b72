/*
 * Runs the calls of a chat, from ringing to the message left in the chat at the end. startCall and
 * addPeople ring people, accept puts them in, and giveUp and leave take them out and end the call
 * when too few remain. The shared list of calls holds the state, above all each call's places,
 * which decide who is told what. Leaving the media room feeds back into leave, so places and
 * status are changed before anything that can empty a room.
 */
import {
  admitToRoom,
  closeRoom,
  onRoomEvent,
  peopleIn,
  removeFromRoom,
  seatPretender,
} from '../../kit/mediaRooms.ts';
import { sendPush } from '../../kit/push.ts';
import { found } from '../../kit/refuse.ts';
import { emitTo } from '../../kit/socket.ts';
import { createIds, createState, later } from '../../kit/state.ts';
import { deliver } from '../chat/deliver.ts';
import { othersIn, type Room } from '../chat/Room.ts';
import { clip } from '../media.ts';
import { findMember, getMember, type Member, publicRecord } from '../members.ts';
import { notify } from '../notifications.ts';
import { eitherBlocks } from '../relations.ts';
import { guestOf } from './people.ts';

/**
 * A place that is 'out' stays in the map, so somebody who declined or left can still look the call
 * up.
 */
interface Place {
  state: 'ringing' | 'in' | 'out';
  /** Who added them to a call that was under way. */
  addedBy?: number;
}

/**
 * answeredAt is set by the first answer alone. While it is missing, nobody has picked up, and that
 * separates a missed or declined call from a completed one.
 */
export interface Call {
  id: number;
  chat: Room;
  video: boolean;
  callerId: number;
  status: 'ringing' | 'active' | 'ended';
  answeredAt?: number;
  places: Map<number, Place>;
}

type Outcome = 'declined' | 'missed' | 'completed';

const nextId = createIds(1);
const calls = createState((): Call[] => []);
/** How long a call rings. A test makes it short. */
export const ringing = createState(() => ({ ms: 30_000 }));

const roomOf = (call: Call) => `call:${call.id}`;
const idsIn = (call: Call, state: Place['state']) =>
  [...call.places].filter(([, place]) => place.state === state).map(([id]) => id);

export const openCalls = () => calls().filter(({ status }) => status !== 'ended');

/**
 * A member with no place in the call gets the same answer as for a call that doesn't exist.
 */
export const getCall = (memberId: number, id: string) =>
  found(
    calls().find((call) => call.id === Number(id) && call.places.has(memberId)),
    'CALL_NOT_FOUND',
  );

/** The call as one member sees it: it still rings for whoever has not answered. */
export function callRecord(call: Call, memberId: number) {
  const { id, status, video, chat, callerId, places } = call;
  const place = places.get(memberId);
  // Somebody added later sees the person who added them as the caller, not the one who began the
  // call.
  const { username, avatarUrl } = publicRecord(getMember(place?.addedBy ?? callerId));
  return {
    id,
    status: place?.state === 'ringing' && status !== 'ended' ? 'ringing' : status,
    video,
    isGroup: chat.type === 'GROUP',
    groupName: chat.name,
    groupAvatar: chat.avatar,
    caller: { username, avatarUrl },
    added: place?.addedBy !== undefined,
  };
}

/**
 * Lets the member into the media room but leaves their place as it is; accept is what marks them
 * 'in'.
 */
export const joinCall = (call: Call, member: Member) => ({
  ...admitToRoom(roomOf(call), guestOf(member)),
  call: callRecord(call, member.id),
});

function tellOfMissed({ chat, video, callerId, places }: Call, memberId: number): void {
  const isGroup = chat.type === 'GROUP';
  notify(memberId, getMember(places.get(memberId)?.addedBy ?? callerId), 'MISSED_CALL', {
    conversationId: chat.id,
    link: `${isGroup ? 'group' : 'single'}/${chat.id}`,
    ...(isGroup && { isGroup }),
    ...(video && { video }),
  });
}

function end(call: Call, reason: string, outcome: Outcome): void {
  // Several paths lead here, and this keeps the chat to one message for each call.
  if (call.status === 'ended') return;
  const heard = [...idsIn(call, 'in'), ...idsIn(call, 'ringing')];
  // Counted from the first answer, not from the first ring, and zero if nobody answered.
  const durationSec = call.answeredAt ? Math.round((Date.now() - call.answeredAt) / 1000) : 0;
  // Set before the room closes, so that a 'left' event caused by the closing finds no open call.
  call.status = 'ended';
  for (const id of idsIn(call, 'ringing')) tellOfMissed(call, id);
  emitTo(heard, 'CALL_ENDED', { data: { callId: call.id, reason } });
  closeRoom(roomOf(call));
  deliver(call.chat, call.callerId, {
    mediaType: 'CALL',
    meta: { call: { video: call.video, outcome, durationSec } },
  });
}

/** Ends a call that has nobody left to talk to. */
function endIfAlone(call: Call, reason: string, outcome: Outcome): void {
  // One person may wait alone while somebody still rings. If a caller rings two people, the first
  // refusal leaves the call open and the second ends it.
  const waits = idsIn(call, 'ringing').length > 0;
  if (idsIn(call, 'in').length < 2 && !waits) end(call, reason, call.answeredAt ? 'completed' : outcome);
}

/** Somebody whom the call rang does not come. */
export function giveUp(call: Call, memberId: number, outcome: 'declined' | 'missed'): void {
  const place = call.places.get(memberId);
  // The timer set in ring isn't cancelled by an answer, so it may fire late; it does nothing to a
  // member who is no longer ringing.
  if (place?.state !== 'ringing' || call.status === 'ended') return;
  // Marked first, so that endIfAlone no longer counts this member as ringing and end doesn't send
  // them a second missed-call notice.
  place.state = 'out';
  emitTo(memberId, 'CALL_ENDED', { data: { callId: call.id, reason: outcome } });
  if (outcome === 'missed') tellOfMissed(call, memberId);
  // The people talking hear of it only when the member was added to the call under way.
  if (place.addedBy) {
    const { username } = getMember(memberId);
    emitTo(idsIn(call, 'in'), 'CALL_ADD_UPDATE', { data: { callId: call.id, username, state: outcome } });
  }
  endIfAlone(call, outcome, outcome);
}

function ring(call: Call, memberId: number, addedBy?: number): void {
  // The place must exist before callRecord runs, which reads the status and the caller from it.
  // For somebody rung again it replaces the 'out' place.
  call.places.set(memberId, { state: 'ringing', addedBy });
  const record = callRecord(call, memberId);
  const name = record.isGroup ? (record.groupName ?? '') : `@${record.caller.username}`;
  emitTo(memberId, 'CALL_INCOMING', { data: { call: record } });
  sendPush(memberId, {
    data: {
      type: 'CALL',
      callId: String(call.id),
      video: call.video ? '1' : '0',
      callerName: name,
      forUserId: String(memberId),
    },
  });
  later(ringing().ms, () => giveUp(call, memberId, 'missed'));
}

export function startCall(chat: Room, member: Member, video: boolean): Call {
  const places = new Map([[member.id, { state: 'in' as const }]]);
  const call: Call = { id: nextId(), chat, video, callerId: member.id, status: 'ringing', places };
  calls().push(call);
  // Where either side blocks the other, no place is made, so that member neither rings nor can
  // find the call.
  for (const id of othersIn(chat, member.id)) if (!eitherBlocks(member.id, id)) ring(call, id);
  return call;
}

export function accept(call: Call, member: Member): void {
  call.status = 'active';
  // Later answers in a group keep the first time, so the duration covers the whole conversation.
  call.answeredAt ??= Date.now();
  // The old place is spread in to keep addedBy, on which the caller shown to this member depends.
  call.places.set(member.id, { ...call.places.get(member.id), state: 'in' });
  emitTo([call.callerId, member.id], 'CALL_ACCEPTED', { data: { callId: call.id } });
}

export function leave(call: Call, memberId: number): void {
  const place = call.places.get(memberId);
  if (place?.state !== 'in' || call.status === 'ended') return;
  // Changed before the removal, so that the 'left' event it may cause stops at the check above.
  place.state = 'out';
  removeFromRoom(roomOf(call), String(memberId));
  // Whoever was still being rung by a caller who gave up has missed a call.
  if (!call.answeredAt) end(call, 'ended', 'missed');
  else endIfAlone(call, 'ended', 'completed');
}

/** Answers how many people now ring. */
export function addPeople(call: Call, member: Member, userIds: number[]): number {
  const added = userIds.filter((id) => {
    // People who are ringing or already in are passed over, while those who declined, missed it or
    // left can be rung again.
    const isAway = !call.places.has(id) || call.places.get(id)?.state === 'out';
    return isAway && findMember(id)?.status === 'active' && !eitherBlocks(member.id, id);
  });
  for (const id of added) ring(call, id, member.id);
  return added.length;
}

/** Answers for a member who is only pretended, with a film for a face. */
export function pretendToAnswer(call: Call, memberId: number): void {
  const member = getMember(memberId);
  // Goes through the same accept as a real answer, so the call's state and the events sent are the
  // same.
  accept(call, member);
  seatPretender(roomOf(call), guestOf(member), clip('snow-peaks').url);
}

// A phone that is gone has left the call, however it went.
onRoomEvent(({ room, identity, kind }) => {
  // Only open calls are searched, so events from the room of an ended call do nothing. A member
  // still present in the room under the same identity, as after reconnecting, hasn't left.
  const call = openCalls().find((open) => roomOf(open) === room);
  if (call && kind === 'left' && !peopleIn(room).some((person) => person.identity === identity))
    leave(call, Number(identity));
});
