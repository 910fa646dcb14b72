import { pick } from 'es-toolkit';

import { sendPush } from '../../kit/push.ts';
import { emitTo, isConnected } from '../../kit/socket.ts';
import { getMember } from '../members.ts';
import { messageRecord } from './records.ts';
import { appendMessage, type Draft, type Message, othersIn, type Room } from './Room.ts';
import { seatOf } from './rooms.ts';

/** Every member gets the message as they see it, the sender too. */
export function announce(event: 'CHAT_MESSAGE' | 'DELETE_MESSAGE', room: Room, message: Message): void {
  for (const id of room.seats.keys())
    emitTo(id, event, { data: { message: messageRecord(room, message, id) } });
}

/** Says of a message only what changed. */
export function announceUpdate(
  room: Room,
  message: Message,
  ...changed: (keyof ReturnType<typeof messageRecord>)[]
): void {
  for (const id of room.seats.keys()) {
    const record = messageRecord(room, message, id);
    emitTo(id, 'UPDATE_MESSAGE', { data: { message: pick(record, ['id', 'conversationId', ...changed]) } });
  }
}

/** Stores a message, announces it, and pushes it to those whose app is closed. */
export function deliver(room: Room, senderId: number, draft: Draft): Message {
  const message = appendMessage(room, senderId, draft);
  announce('CHAT_MESSAGE', room, message);
  for (const id of othersIn(room, senderId)) {
    // A call has pushes of its own.
    const isSilent = draft.isBotMessage || draft.mediaType === 'CALL';
    if (isSilent || isConnected(id) || seatOf(room, id).isMuted) continue;
    sendPush(id, {
      notification: {
        title: room.name ?? getMember(senderId).fullName,
        body: message.content || message.mediaType,
      },
      data: { type: '8', link: `${room.type === 'GROUP' ? 'group' : 'single'}/${room.id}` },
    });
  }
  return message;
}

export const deliverNotice = (room: Room, actorId: number, content: string) =>
  deliver(room, actorId, { content, isBotMessage: true });
