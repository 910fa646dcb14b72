import { type MessageBody, sendChatMessage } from '@/chat/core/chatApi';
import { newClientId } from '@/chat/core/newClientId';
import { createMaker } from '@/core/sending/createMaker';

type Message = Omit<MessageBody, 'clientId'>;

const deliveries = createMaker({
  kind: 'chat-message',
  makeId: newClientId,
  create: ({ roomId, ...message }: Message & { roomId: string }, clientId) =>
    sendChatMessage(roomId, { ...message, clientId }),
});

/** Sends a message from outside its room. The same again, after an answer got lost, does not arrive twice. */
export const deliverOnce = (roomId: string, message: Message) => deliveries.begin()({ ...message, roomId });
