/*
 * Holds messages back until a chosen time. An entry starts as pending and ends as sent, failed or
 * cancelled; while pending it can be moved, cancelled or sent early. The post route starts a chain
 * of timed checks in sendWhenDue, which hands a due entry to send, and send delivers it and
 * reports the outcome to the member.
 */
import type { Fields } from '../../kit/fields.ts';
import { found, Refusal, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { emitTo } from '../../kit/socket.ts';
import { createIds, createMemberState, later } from '../../kit/state.ts';
import { fromNow, now } from '../../kit/time.ts';
import { deliver } from '../../world/chat/deliver.ts';
import { readDraft, requireMayWrite } from '../../world/chat/drafts.ts';
import type { Draft } from '../../world/chat/Room.ts';
import { getRoom } from '../../world/chat/rooms.ts';

interface Entry {
  id: number;
  conversationId: number;
  status: 'pending' | 'sent' | 'failed' | 'cancelled';
  sendAt: string;
  payload: Draft;
}

const MAX_PENDING = 20;
const CHECK_INTERVAL_MS = 5000;

const entries = createMemberState((): Entry[] => []);
const nextEntryId = createIds(1);

const entriesIn = (memberId: number, roomId: string) =>
  entries(memberId).filter(({ conversationId }) => conversationId === Number(roomId));
const pendingIn = (memberId: number, roomId: string) =>
  entriesIn(memberId, roomId).filter(({ status }) => status === 'pending');

/**
 * Searches pending entries alone, so one that is already sent, failed or cancelled can be neither
 * changed nor sent again.
 */
const getEntry = (memberId: number, params: { id: string; entryId: string }) =>
  found(
    pendingIn(memberId, params.id).find(({ id }) => id === Number(params.entryId)),
    'SCHEDULED_NOT_FOUND',
  );

function readSendAt(body: Fields): string {
  const time = Date.parse(body.text('sendAt'));
  if (Number.isNaN(time)) refuse(400, 'SCHEDULE_INVALID_DATE');
  // Brings any accepted date format into one ISO form in UTC, which lets times be compared and
  // sorted as text here and in sendWhenDue.
  const sendAt = new Date(time).toISOString();
  if (sendAt < fromNow({ minutes: 1 })) refuse(400, 'SCHEDULE_TOO_SOON');
  if (sendAt > fromNow({ days: 365 })) refuse(400, 'SCHEDULE_TOO_FAR');
  return sendAt;
}

function send(memberId: number, entry: Entry) {
  try {
    const room = getRoom(memberId, entry.conversationId);
    // Checked at sending time, because the room or the member's rights may have changed since the
    // entry was scheduled.
    requireMayWrite(room, memberId, entry.payload);
    deliver(room, memberId, entry.payload);
    entry.status = 'sent';
  } catch (error) {
    // Only a Refusal marks the entry as failed. Another error is thrown on, with the entry still
    // pending and no event sent.
    if (!(error instanceof Refusal)) throw error;
    entry.status = 'failed';
  }
  emitTo(memberId, entry.status === 'sent' ? 'SCHEDULED_MESSAGE_SENT' : 'SCHEDULED_MESSAGE_FAILED', {
    data: entry,
  });
}

function sendWhenDue(memberId: number, entry: Entry) {
  // Ends the chain once an entry was cancelled or sent early, which prevents a second delivery.
  if (entry.status !== 'pending') return;
  // Reads sendAt afresh at each check, so a moved time needs no new timer. An entry due one second
  // after a check waits for the next one, about four seconds late.
  if (entry.sendAt <= now()) send(memberId, entry);
  else later(CHECK_INTERVAL_MS, () => sendWhenDue(memberId, entry));
}

api.get('conversation/:id/scheduled', ({ me, params }) => ({
  data: entriesIn(me.id, params.id).toSorted((a, b) => a.sendAt.localeCompare(b.sendAt)),
}));

api.post('conversation/:id/scheduled', ({ me, params, body }) => {
  const room = getRoom(me.id, params.id);
  const payload = readDraft(me.id, body);
  if (payload.meta?.viewOnce) refuse(400, 'SCHEDULE_VIEW_ONCE_NOT_ALLOWED');
  // The limit holds per member and room: with 19 pending another is accepted, with 20 it is
  // refused.
  if (pendingIn(me.id, params.id).length >= MAX_PENDING) refuse(400, 'SCHEDULE_LIMIT_REACHED');
  const entry: Entry = {
    id: nextEntryId(),
    conversationId: room.id,
    status: 'pending',
    sendAt: readSendAt(body),
    payload,
  };
  entries(me.id).push(entry);
  sendWhenDue(me.id, entry);
  return { data: entry };
});

api.put('conversation/:id/scheduled/:entryId', ({ me, params, body }) => ({
  data: Object.assign(getEntry(me.id, params), { sendAt: readSendAt(body) }),
}));

api.delete('conversation/:id/scheduled/:entryId', ({ me, params }) => ({
  data: Object.assign(getEntry(me.id, params), { status: 'cancelled' }),
}));

api.post('conversation/:id/scheduled/:entryId/send-now', ({ me, params }) => {
  const entry = getEntry(me.id, params);
  // A refusal inside send does not fail the request, so the caller has to read the outcome from
  // the entry's status.
  send(me.id, entry);
  return { data: entry };
});
