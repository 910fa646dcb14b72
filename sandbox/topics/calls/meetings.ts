/*
 * Serves meetings, from opening and joining to moderation, recording and ending. Three ways of
 * finding a meeting decide who may act: meetingOf takes just the code, openTo asks that the member
 * is inside, and managedMeeting takes the member along for the host's actions. Handlers resolve
 * the meeting through one of these before they change it. The control route at the end seats a
 * pretended guest in the media room.
 */
import { seatPretender } from '../../kit/mediaRooms.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api, control } from '../../kit/routes.ts';
import {
  changeMeeting,
  declineInvite,
  endMeeting,
  enterMeeting,
  giveFloor,
  hostRooms,
  invite,
  isInside,
  isManager,
  managedMeeting,
  type Meeting,
  meetingById,
  meetingOf,
  meetingRecord,
  mute,
  openMeeting,
  record,
  remove,
  stopRecording,
} from '../../world/calls/meetings.ts';
import { addCandidates, guestOf, requireMayStart } from '../../world/calls/people.ts';
import { getRoom } from '../../world/chat/rooms.ts';
import { clip } from '../../world/media.ts';
import { getMember, type Member } from '../../world/members.ts';

const MAX_INVITED = 20;
const OK = { data: { ok: true } };

/** A meeting that the member is in, and may add people to. */
function openTo(me: Member, id: string): Meeting {
  // The order decides the answer: an ended meeting gives 410 even to somebody outside it, and the
  // lock matters only to people inside. Managers may still add people while it is locked.
  const meeting = meetingById(id);
  if (meeting.status === 'ended') refuse(410, 'MEETING_ENDED');
  if (!isInside(meeting, me.id)) refuse(403, 'MEETING_NOT_IN_ROOM');
  if (meeting.locked && !isManager(meeting, me)) refuse(403, 'MEETING_LOCKED_HOST_ONLY');
  return meeting;
}

api.post('meeting/start', ({ me, body }) => {
  const chat = getRoom(me.id, body.text('conversationId'));
  requireMayStart(chat, me);
  // Opens the meeting for the chat and enters it in one step, so the starter is inside when the
  // answer arrives.
  return { data: enterMeeting(openMeeting(me, body.optional.text('title'), chat), me) };
});

api.post('meeting/:code/join', ({ me, params }) => ({ data: enterMeeting(meetingOf(params.code), me) }));

api.get('meeting/:code', ({ me, params }) => ({ data: meetingRecord(meetingOf(params.code), me) }));

// Opens a meeting that belongs to no chat, so there is no right to start one to check. The caller
// gets its record and enters later through the join route.
api.post('meeting/room', ({ me, body }) => ({
  data: { meeting: meetingRecord(openMeeting(me, body.optional.text('title')), me) },
}));

api.get('meeting/rooms/active', ({ me }) => ({
  data: hostRooms(me.id).map((meeting) => meetingRecord(meeting, me)),
}));

api.post('meeting/:code/invite', ({ me, params, body }) => {
  const userIds = body.numbers('userIds');
  const meeting = openTo(me, params.code);
  // Limits one request, not the meeting: 20 ids pass and 21 are refused, whoever was invited
  // before.
  if (userIds.length > MAX_INVITED) refuse(400, 'MEETING_INVITE_TOO_MANY');
  return { data: { invited: invite(meeting, me, userIds) } };
});

api.get('meeting/:code/invite-candidates', ({ me, params, query }) => {
  const meeting = openTo(me, params.code);
  return { data: addCandidates(me, query.optional.text('q'), (id) => meeting.invited.has(id)) };
});

api.post('meeting/:code/invite/decline', ({ me, params }) => {
  // Does not use openTo, as somebody who declines is not inside the meeting.
  declineInvite(meetingById(params.code), me.id);
  return OK;
});

api.post('meeting/:code/lock', ({ me, params, body }) => {
  changeMeeting(managedMeeting(me, params.code), { locked: body.flag('locked') });
  return OK;
});

api.post('meeting/:code/mute', ({ me, params, body }) => {
  // The identity may be left out here, and mute then gets undefined; remove and invite-speak
  // require one.
  mute(managedMeeting(me, params.code), me, body.optional.text('identity'));
  return OK;
});

api.post('meeting/:code/remove', ({ me, params, body }) => {
  remove(managedMeeting(me, params.code), body.text('identity'));
  return OK;
});

api.post('meeting/:code/invite-speak', ({ me, params, body }) => {
  giveFloor(managedMeeting(me, params.code), body.text('identity'));
  return OK;
});

api.post('meeting/:code/end', ({ me, params }) => {
  endMeeting(managedMeeting(me, params.code));
  return OK;
});

api.post('meeting/:code/record/start', ({ me, params }) => {
  record(managedMeeting(me, params.code));
  return OK;
});

api.post('meeting/:code/record/stop', ({ me, params }) => {
  stopRecording(managedMeeting(me, params.code));
  return OK;
});

/** Somebody who is only pretended comes in, and plays a film. */
control.post('meetings/guest', ({ body }) => {
  const meeting = found(meetingOf(body.text('code')));
  // The media room is named after the meeting's code with a prefix, and the guest's identity comes
  // from guestOf.
  seatPretender(`meeting:${meeting.code}`, guestOf(getMember(body.text('member'))), clip('snow-peaks').url);
});
