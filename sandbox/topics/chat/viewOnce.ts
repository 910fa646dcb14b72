/*
 * Hands out the file of a view-once message. The first opening by somebody other than the sender
 * is noted in openedBy and announced to the room's seats, and a later one gets 410. The sender's
 * own openings are not noted.
 */
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { emitTo } from '../../kit/socket.ts';
import { getMessage } from '../../world/chat/rooms.ts';

api.post('conversation/:id/message/:messageId/view-once/open', ({ me, params }) => {
  const { room, message } = getMessage(me.id, params, 'VIEW_ONCE_NOT_FOUND');
  if (!message.meta?.viewOnce) refuse(404, 'VIEW_ONCE_NOT_FOUND');
  if (message.openedBy.includes(me.id)) refuse(410, 'VIEW_ONCE_ALREADY_OPENED');

  if (message.senderId !== me.id) {
    message.openedBy.push(me.id);
    emitTo([...room.seats.keys()], 'VIEW_ONCE_OPENED', {
      data: { conversationId: room.id, messageId: message.id, userId: me.id },
    });
  }
  return { data: { file: message.file, mediaType: message.mediaType } };
});
