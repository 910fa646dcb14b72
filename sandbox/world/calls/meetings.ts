/*
 * Runs video meetings, opened either from a chat or as a standalone room with a link. A Meeting
 * holds the status, lock, recording and open invitations, while the media room named by its code
 * holds who is inside. Changes to the lock or recording go through changeMeeting, which refuses
 * ended meetings and then announces the news to the host, those inside and the chat's members, and
 * rewrites the card in the chat. endMeeting is the one way to the ended status, and its steps
 * depend on their order.
 */
import { randomInt } from 'node:crypto';

import {
  admitToRoom,
  closeRoom,
  muteInRoom,
  onRoomEvent,
  peopleIn,
  removeFromRoom,
  tellRoom,
} from '../../kit/mediaRooms.ts';
import { sendPush } from '../../kit/push.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { emitTo } from '../../kit/socket.ts';
import { createIds, createState, later } from '../../kit/state.ts';
import { announceUpdate, deliver } from '../chat/deliver.ts';
import type { Message, Room } from '../chat/Room.ts';
import { clip } from '../media.ts';
import { findMember, getMember, idOf, type Member, publicRecord } from '../members.ts';
import { eitherBlocks } from '../relations.ts';
import { guestOf } from './people.ts';

export interface Meeting {
  id: number;
  code: string;
  title: string | null;
  hostId: number;
  status: 'active' | 'ended';
  locked: boolean;
  /**
   * Moves from off to starting in record, to on by a timer, and back to off in stopRecording.
   */
  recording: 'off' | 'starting' | 'on';
  recordingUrl?: string;
  /** A room that was made from the menu has no chat. */
  chat?: Room;
  /**
   * Set by openMeeting when there is a chat, and kept so that announce can rewrite its meta in
   * place.
   */
  card?: Message;
  /** Who got an invitation that is still open. */
  invited: Set<number>;
}

const MAX_PARTICIPANTS = 100;
const CODE_LENGTH = 10;
/**
 * Holds capitals only, which lets meetingOf accept a code typed in lower case. I, O, 0 and 1 are
 * left out, as they are easily mistaken for each other.
 */
const CODE_SIGNS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';
const RECORDING_STARTS_MS = 800;

/**
 * The seeded meeting holds id 1.
 */
const nextId = createIds(2);
/** The link that the first day's push and letters name. */
const seeded = (): Meeting => ({
  id: 1,
  code: 'ABC123',
  title: 'Open studio',
  hostId: idOf('maya'),
  status: 'active',
  locked: false,
  recording: 'off',
  invited: new Set(),
});
const meetings = createState((): Meeting[] => [seeded()]);

const roomOf = ({ code }: Meeting) => `meeting:${code}`;

/**
 * The upper bound of randomInt is exclusive, so with 32 signs it picks an index from 0 to 31, and
 * ten picks allow 32^10 codes.
 */
const newCode = () =>
  Array.from({ length: CODE_LENGTH }, () => CODE_SIGNS[randomInt(CODE_SIGNS.length)]).join('');

/**
 * Ended rooms are listed as well, which is how a recording that has no chat to arrive in stays
 * within reach.
 */
export const hostRooms = (memberId: number) =>
  meetings().filter(({ hostId, chat }) => hostId === memberId && !chat);

export const isManager = (meeting: Meeting, member: Member) =>
  member.id === meeting.hostId || member.role === 1;

/**
 * Ended meetings are found too, so that enterMeeting can answer MEETING_ENDED for an old link.
 */
export const meetingOf = (code: string) =>
  found(
    meetings().find((meeting) => meeting.code === code.toUpperCase()),
    'MEETING_NOT_FOUND',
  );

export const meetingById = (id: string) =>
  found(
    meetings().find((meeting) => meeting.id === Number(id)),
    'MEETING_NOT_FOUND',
  );

export function managedMeeting(member: Member, id: string): Meeting {
  const meeting = meetingById(id);
  return isManager(meeting, member) ? meeting : refuse(403, 'MEETING_HOST_ONLY');
}

export const isInside = (meeting: Meeting, memberId: number) =>
  peopleIn(roomOf(meeting)).some(({ identity }) => identity === String(memberId));

/**
 * isHost is true for the host alone: a member who manages through their role gets false here,
 * though isManager lets them act.
 */
export function meetingRecord(meeting: Meeting, member: Member) {
  const { id, code, title, locked, recording, status, hostId, recordingUrl } = meeting;
  return {
    id,
    code,
    title,
    link: `https://corvanta.example/meet/${code}`,
    locked,
    recording,
    status,
    recordingUrl,
    maxParticipants: MAX_PARTICIPANTS,
    isHost: hostId === member.id,
    participants: peopleIn(roomOf(meeting)).length,
  };
}

/** What the card in the chat and the people in the room are told. */
const newsOf = ({ id, locked, recording, status }: Meeting) => ({ meetingId: id, locked, recording, status });

function announce(meeting: Meeting, event: 'MEETING_UPDATED' | 'MEETING_ENDED'): void {
  const inside = peopleIn(roomOf(meeting)).map(({ identity }) => Number(identity));
  // The Set keeps someone who is host, inside and in the chat from hearing the same news twice.
  // The host is told even when not inside.
  const heard = new Set([meeting.hostId, ...inside, ...(meeting.chat?.seats.keys() ?? [])]);
  emitTo([...heard], event, { data: newsOf(meeting) });
  if (!meeting.chat || !meeting.card) return;
  const { id, code: meetingCode } = meeting;
  // The new meta must be in place before announceUpdate, which builds each member's record from
  // the message.
  meeting.card.meta = { ...newsOf(meeting), meetingId: id, meetingCode };
  announceUpdate(meeting.chat, meeting.card, 'meta');
}

export function openMeeting(host: Member, title: string | undefined, chat?: Room): Meeting {
  const meeting: Meeting = {
    id: nextId(),
    code: newCode(),
    title: title ?? null,
    hostId: host.id,
    status: 'active',
    locked: false,
    recording: 'off',
    chat,
    invited: new Set(),
  };
  meetings().push(meeting);
  if (chat) {
    const { id: meetingId, code: meetingCode } = meeting;
    // Keeps the delivered message itself, not a copy of its data, because later updates change
    // that same object in the chat.
    meeting.card = deliver(chat, host.id, {
      content: title ?? '',
      mediaType: 'MEETING',
      meta: { ...newsOf(meeting), meetingId, meetingCode },
    });
  }
  return meeting;
}

export function enterMeeting(meeting: Meeting, member: Member) {
  if (meeting.status === 'ended') refuse(410, 'MEETING_ENDED');
  // A lock keeps out newcomers only: managers pass, and so does someone who is already inside and
  // connects again.
  const mayPass = isManager(meeting, member) || isInside(meeting, member.id);
  if (meeting.locked && !mayPass) refuse(403, 'MEETING_LOCKED');
  // This holds for managers too: with 99 people inside one more may enter, with 100 nobody.
  if (peopleIn(roomOf(meeting)).length >= MAX_PARTICIPANTS) refuse(403, 'MEETING_FULL');
  // Comes after the checks, so someone who is refused keeps their open invitation and can try
  // again.
  closeInvite(meeting, member.id);
  return {
    ...admitToRoom(roomOf(meeting), guestOf(member, isManager(meeting, member))),
    meeting: meetingRecord(meeting, member),
  };
}

export function changeMeeting(
  meeting: Meeting,
  changes: Partial<Pick<Meeting, 'locked' | 'recording'>>,
): void {
  if (meeting.status === 'ended') refuse(410, 'MEETING_ENDED');
  Object.assign(meeting, changes);
  announce(meeting, 'MEETING_UPDATED');
}

export function record(meeting: Meeting): void {
  changeMeeting(meeting, { recording: 'starting' });
  later(RECORDING_STARTS_MS, () => {
    // The recording may have been stopped during the 800 ms, and must not switch itself on again.
    // Ending the meeting also sets it to off, so this doesn't run into the refusal for ended
    // meetings.
    if (meeting.recording === 'starting') changeMeeting(meeting, { recording: 'on' });
  });
}

/** The film of a chat's meeting arrives in the chat; a room's waits in the member's list. */
export function stopRecording(meeting: Meeting): void {
  // Makes a second stop harmless: without it another film would be delivered to the chat.
  if (meeting.recording === 'off') return;
  changeMeeting(meeting, { recording: 'off' });
  const { url, thumbnailUrl } = clip('snow-peaks');
  meeting.recordingUrl = url;
  if (meeting.chat)
    deliver(meeting.chat, meeting.hostId, { mediaType: 'Video', file: url, fileThumb: thumbnailUrl });
}

export function endMeeting(meeting: Meeting): void {
  if (meeting.status === 'ended') return;
  // Must come before the status changes, because changeMeeting refuses an ended meeting and the
  // recording could no longer be stopped.
  stopRecording(meeting);
  meeting.status = 'ended';
  // Announced while the room is still open, since the list of people inside is read from it.
  announce(meeting, 'MEETING_ENDED');
  // closeInvite deletes from the Set that is being walked, which a JavaScript Set allows: each
  // remaining id is still visited.
  for (const id of meeting.invited) closeInvite(meeting, id);
  closeRoom(roomOf(meeting));
}

/**
 * With an identity only that person is muted; without one everybody is, except the member who
 * asks.
 */
export const mute = (meeting: Meeting, me: Member, identity: string | undefined) =>
  muteInRoom(roomOf(meeting), { only: identity, except: identity ? undefined : String(me.id) });

export const remove = (meeting: Meeting, identity: string) => removeFromRoom(roomOf(meeting), identity);

export const giveFloor = (meeting: Meeting, identity: string) =>
  tellRoom(roomOf(meeting), 'cq-meet-mod', { t: 'unmute-invite' }, identity);

export const sayInRoom = (meeting: Meeting, topic: string, message: object, identity?: string) =>
  tellRoom(roomOf(meeting), topic, message, identity);

function closeInvite(meeting: Meeting, memberId: number): void {
  // delete returns true only if the id was there, so a person without an open invitation gets no
  // event, and one invitation closes once.
  if (meeting.invited.delete(memberId))
    emitTo(memberId, 'MEETING_INVITE_CLOSED', { data: { meetingId: meeting.id } });
}

export const declineInvite = (meeting: Meeting, memberId: number) => closeInvite(meeting, memberId);

/** Answers how many people were asked. */
export function invite(meeting: Meeting, me: Member, userIds: number[]): number {
  // Unknown ids drop out here as well, since findMember then gives no status to compare. Someone
  // who already has an open invitation is kept and asked again.
  const asked = userIds.filter(
    (id) => findMember(id)?.status === 'active' && !eitherBlocks(me.id, id) && !isInside(meeting, id),
  );
  for (const id of asked) {
    meeting.invited.add(id);
    const { username, avatarUrl } = publicRecord(getMember(me.id));
    emitTo(id, 'MEETING_INVITE', {
      data: {
        invite: {
          meetingId: meeting.id,
          code: meeting.code,
          title: meeting.title,
          conversationId: meeting.chat?.id ?? null,
          by: { id: String(me.id), username, avatarUrl },
          at: Date.now(),
        },
      },
    });
    // Sent along with the socket event, whether or not the app is open. The data values are all
    // strings, so ids are converted and a missing title becomes empty text.
    sendPush(id, {
      notification: { title: 'Corvanta Meet', body: `@${username} invites you to a meeting` },
      data: {
        kind: 'MEETING_INVITE',
        meetingId: String(meeting.id),
        meetingCode: meeting.code,
        meetingTitle: meeting.title ?? '',
        byId: String(me.id),
        byName: username,
      },
    });
  }
  return asked.length;
}

// A chat's meeting is over once nobody is left. A room keeps its link until its host ends it.
onRoomEvent(({ room, kind }) => {
  const meeting = meetings().find((open) => open.status === 'active' && roomOf(open) === room);
  // Relies on the person who left no longer being counted by peopleIn when the event arrives;
  // otherwise the last departure would leave the meeting active.
  if (meeting?.chat && kind === 'left' && peopleIn(room).length === 0) endMeeting(meeting);
});
