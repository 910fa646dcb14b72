/*
 * Sets how long new messages in a room live; in a group only an admin may do so.
 */
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { deliverNotice } from '../../world/chat/deliver.ts';
import { isAdmin } from '../../world/chat/Room.ts';
import { getRoom } from '../../world/chat/rooms.ts';

/** 0 turns disappearing messages off. Messages sent earlier keep the lifetime that they had. */
api.put('conversation/:id/ephemeral', ({ me, params, body }) => {
  const room = getRoom(me.id, params.id);
  if (room.type === 'GROUP' && !isAdmin(room, me.id))
    refuse(403, 'CHAT_ADMIN_REQUIRED', { message: 'Only a group admin can change this' });
  const seconds = body.number('seconds');
  // Off is stored as undefined and compared as 0, so sending 0 to a room that is already off
  // changes nothing and delivers no notice.
  if (seconds !== (room.ephemeralSeconds ?? 0)) {
    room.ephemeralSeconds = seconds || undefined;
    deliverNotice(room, me.id, `EPHEMERAL:${seconds}`);
  }
  return { data: { ephemeralSeconds: seconds } };
});
