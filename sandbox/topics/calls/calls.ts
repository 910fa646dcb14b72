/*
 * Turns HTTP requests about calls into changes on shared call objects. A handler first looks the
 * call up for the asking member, then refuses states that do not fit, and only then changes the
 * call; a refusal ends the handler, so nothing after it runs. Starting and accepting both finish
 * with joinCall, whose result is the answer. The waiting list at the end lets one person play the
 * other side of a call.
 */
import { refuse } from '../../kit/refuse.ts';
import { control, api } from '../../kit/routes.ts';
import { showWaiting } from '../../kit/waiting.ts';
import {
  accept,
  addPeople,
  callRecord,
  getCall,
  giveUp,
  joinCall,
  leave,
  openCalls,
  pretendToAnswer,
  ringing,
  startCall,
} from '../../world/calls/calls.ts';
import { addCandidates, requireMayStart } from '../../world/calls/people.ts';
import { peerIn } from '../../world/chat/Room.ts';
import { getRoom } from '../../world/chat/rooms.ts';
import { findMember, getMember } from '../../world/members.ts';

const MAX_ADDED = 7;
const MAX_PEOPLE = 20;
const OK = { data: { ok: true } };

api.post('call/start', ({ me, body }) => {
  const chat = getRoom(me.id, body.text('conversationId'));
  const video = body.flag('video');
  requireMayStart(chat, me);
  if (findMember(peerIn(chat, me.id))?.corvantaTeam) refuse(403, 'CALL_NOT_AVAILABLE');
  return { data: joinCall(startCall(chat, me, video), me) };
});

api.get('call/:id', ({ me, params }) => ({ data: callRecord(getCall(me.id, params.id), me.id) }));

api.post('call/:id/accept', ({ me, params }) => {
  const call = getCall(me.id, params.id);
  // Reads the status as this member's record gives it, not call.status as the add route does. It
  // has to run before accept, which changes the call.
  if (callRecord(call, me.id).status !== 'ringing') refuse(409, 'CALL_ENDED');
  accept(call, me);
  return { data: joinCall(call, me) };
});

api.post('call/:id/decline', ({ me, params }) => {
  giveUp(getCall(me.id, params.id), me.id, 'declined');
  return OK;
});

api.post('call/:id/end', ({ me, params }) => {
  leave(getCall(me.id, params.id), me.id);
  return OK;
});

api.post('call/:id/add', ({ me, params, body }) => {
  const call = getCall(me.id, params.id);
  const userIds = body.numbers('userIds');
  // Ended is tested first to get its own code; a call that still rings falls through to
  // CALL_NOT_ACTIVE.
  if (call.status === 'ended') refuse(409, 'CALL_ENDED');
  if (call.status !== 'active') refuse(409, 'CALL_NOT_ACTIVE');
  if (call.places.get(me.id)?.state !== 'in') refuse(403, 'CALL_NOT_PARTICIPANT');
  if (userIds.length > MAX_ADDED) refuse(400, 'CALL_ADD_TOO_MANY');
  // Places of people who are out count too: with 14 places, 6 more make 20 and pass, 7 are
  // refused.
  if (call.places.size + userIds.length > MAX_PEOPLE) refuse(409, 'CALL_FULL');
  return { data: { added: addPeople(call, me, userIds) } };
});

api.get('call/:id/add-candidates', ({ me, params, query }) => {
  const { places } = getCall(me.id, params.id);
  return {
    data: addCandidates(
      me,
      query.optional.text('q'),
      (id) => places.has(id) && places.get(id)?.state !== 'out',
    ),
  };
});

/** How long calls ring from now on. */
control.post('calls/ringing', ({ body }) => void (ringing().ms = body.number('ms')));

// Gives one entry for each ringing place in the calls that the member is in; its answers act as
// the person being rung.
showWaiting((me) =>
  openCalls()
    .filter(({ places }) => places.get(me.id)?.state === 'in')
    .flatMap((call) =>
      [...call.places]
        .filter(([, { state }]) => state === 'ringing')
        .map(([id]) => ({
          title: `Call ${call.id} rings for ${getMember(id).fullName}`,
          answers: {
            'Answer it': () => pretendToAnswer(call, id),
            'Decline it': () => giveUp(call, id, 'declined'),
          },
        })),
    ),
);
