/*
 * Lets a member share a moving position in a chat room for a limited time. Starting a share
 * delivers a chat message and stores a record tied to it; later positions, a stop or a changed
 * expiry alter that same record and are sent to the seats of the room. Whether a share is live is
 * worked out from its two times at each reading, so no timer has to end it.
 */
import type { Fields } from '../../kit/fields.ts';
import { found } from '../../kit/refuse.ts';
import { api, control } from '../../kit/routes.ts';
import { emitTo } from '../../kit/socket.ts';
import { createState } from '../../kit/state.ts';
import { fromNow, now } from '../../kit/time.ts';
import { announceUpdate, deliver } from '../../world/chat/deliver.ts';
import { requireMayWrite } from '../../world/chat/drafts.ts';
import { messageRecord } from '../../world/chat/records.ts';
import type { Message, Room } from '../../world/chat/Room.ts';
import { getRoom } from '../../world/chat/rooms.ts';
import { getMember } from '../../world/members.ts';

interface Share {
  room: Room;
  message: Message;
  userId: number;
  expiresAt: string;
  endedAt?: string;
  lat: number;
  lng: number;
  accuracyM?: number;
  at: string;
}

const shares = createState((): Share[] => []);

/**
 * A share ends in two ways: a stop sets `endedAt`, or the clock passes `expiresAt`. The second
 * leaves no mark on the record.
 */
const isLive = ({ endedAt, expiresAt }: Share) => !endedAt && Date.parse(expiresAt) > Date.now();
const liveOf = (memberId: number) => shares().filter((share) => share.userId === memberId && isLive(share));

/**
 * The room and the message are taken out and replaced by their ids, so that the client does not
 * receive the whole objects.
 */
function shareRecord({ room, message, ...share }: Share) {
  const { username, avatarUrl } = getMember(share.userId);
  return {
    ...share,
    messageId: message.id,
    conversationId: room.id,
    username,
    avatarUrl,
    status: isLive(share as Share) ? 'live' : 'ended',
  };
}

function announceShare(share: Share): void {
  for (const id of share.room.seats.keys()) emitTo(id, 'LIVE_LOCATION', { data: shareRecord(share) });
}

const positionOf = (body: Fields) => ({
  lat: body.number('lat'),
  lng: body.number('lng'),
  accuracyM: body.optional.number('accuracyM'),
  at: now(),
});

api.post('live-location/start', ({ me, body }) => {
  const room = getRoom(me.id, String(body.number('conversationId')));
  const durationSec = body.number('durationSec');
  // `fromNow` is given minutes here: 900 seconds become 15.
  const expiresAt = fromNow({ minutes: durationSec / 60 });
  const draft = { mediaType: 'LIVE_LOCATION', meta: { liveLocation: { durationSec, expiresAt } } };
  // The right to write is checked on the same draft that is then delivered, before any message or
  // share exists.
  requireMayWrite(room, me.id, draft);
  const message = deliver(room, me.id, draft);
  const share = { room, message, userId: me.id, expiresAt, ...positionOf(body) };
  shares().push(share);
  announceShare(share);
  return { data: { message: messageRecord(room, message, me.id), share: shareRecord(share) } };
});

api.post('live-location/position', ({ me, body }) => {
  // One position serves all live shares of the member, whichever rooms they are in. Ended ones are
  // passed over and keep their last position.
  for (const share of liveOf(me.id)) announceShare(Object.assign(share, positionOf(body)));
  return { data: { active: liveOf(me.id).map(shareRecord), throttled: false } };
});

api.post('live-location/stop', ({ me, body }) => {
  const messageId = body.optional.number('messageId');
  // `liveOf` returns a new array, so ending a share inside the loop does not upset the loop.
  for (const share of liveOf(me.id)) {
    // Without a `messageId` all live shares of the member stop.
    if (messageId !== undefined && share.message.id !== messageId) continue;
    share.endedAt = now();
    // The other meta fields stay, while `liveLocation` is replaced as a whole and now carries the
    // end in place of the duration.
    share.message.meta = {
      ...share.message.meta,
      liveLocation: { expiresAt: share.expiresAt, endedAt: share.endedAt },
    };
    announceShare(share);
    announceUpdate(share.room, share.message, 'meta');
  }
  return { data: { ok: true } };
});

api.get('live-location/mine', ({ me }) => ({ data: { list: liveOf(me.id).map(shareRecord) } }));

api.get('live-location/conversation/:id', ({ me, params }) => {
  // Rooms are compared as objects, so `getRoom` has to give the same one that the share was
  // started with.
  const room = getRoom(me.id, params.id);
  return {
    data: {
      list: shares()
        .filter((share) => share.room === room && isLive(share))
        .map(shareRecord),
    },
  };
});

// A share that is about to run out, without the wait.
control.post('live-location/expiry', ({ body }) => {
  const share = found(shares().find(({ message }) => message.id === body.number('messageId')));
  share.expiresAt = fromNow({ minutes: body.number('seconds') / 60 });
  announceShare(share);
});
