/*
 * Takes votes on a poll message and lets its sender close the poll. Both routes fetch the poll
 * through getPoll, change the message in place and end in publishResults, which sends the new
 * tally to the room's seats and answers the caller with results made for that member.
 */
import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { emitTo } from '../../kit/socket.ts';
import { pollResultsFor, pollTally } from '../../world/chat/records.ts';
import type { Message, Room } from '../../world/chat/Room.ts';
import { getMessage } from '../../world/chat/rooms.ts';

function getPoll(memberId: number, params: { id: string; messageId: string }) {
  const { room, message } = getMessage(memberId, params, 'POLL_NOT_FOUND');
  return { room, message, poll: found(message.meta?.poll, 'POLL_NOT_FOUND') };
}

function publishResults(room: Room, message: Message, memberId: number) {
  emitTo([...room.seats.keys()], 'POLL_UPDATED', {
    data: { conversationId: room.id, messageId: message.id, ...pollTally(message) },
  });
  return { data: pollResultsFor(message, memberId) };
}

api.post('conversation/:id/message/:messageId/poll/vote', ({ me, params, body }) => {
  const { room, message, poll } = getPoll(me.id, params);
  // Repeated options collapse, so [1, 1] becomes [1] and still passes as a single choice.
  const chosen = [...new Set(body.numbers('options'))];
  if (poll.closed) refuse(400, 'POLL_CLOSED');
  if (chosen.some((index) => poll.options[index] === undefined)) refuse(400, 'POLL_INVALID_VOTE');
  if (!poll.multi && chosen.length > 1) refuse(400, 'POLL_SINGLE_CHOICE');
  // Replaces the member's earlier vote instead of adding to it; an empty list passes the checks
  // and leaves nothing chosen.
  message.votes[me.id] = chosen;
  return publishResults(room, message, me.id);
});

api.post('conversation/:id/message/:messageId/poll/close', ({ me, params }) => {
  const { room, message, poll } = getPoll(me.id, params);
  if (message.senderId !== me.id) refuse(403, 'POLL_ONLY_AUTHOR');
  poll.closed = true;
  return publishResults(room, message, me.id);
});
