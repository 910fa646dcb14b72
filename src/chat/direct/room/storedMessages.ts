import { MessageType } from '@/chat/core/chatKinds';
import { sendZibboDirectMessage } from '@/chat/documents/conversations';
import { addNewMessage } from '@/chat/documents/groupRooms';
import { type Attachment, type DirectMessageDoc, senderOf } from '@/chat/documents/messageDocs';
import { serverNow } from '@/core/http/serverClock';
import { createMaker } from '@/core/sending/createMaker';
import { getCurrentUser } from '@/core/store/getCurrentUser';

interface Written {
  text: string;
  type: MessageType;
  attachments: Attachment[];
}

interface ShopMessage extends Written {
  peerId: string;
  isArchived: boolean;
}

interface GroupMessage extends Written {
  roomId: string;
}

function author() {
  const user = getCurrentUser();
  if (!user) throw new Error('Nobody is signed in');
  return user;
}

/** A file gets another address with each upload. */
const textOf = ({ attachments, ...body }: Written) => ({
  ...body,
  files: attachments.map(({ name }) => name),
});

type SentShopMessage = DirectMessageDoc & { id: string };

/** The messages of marketplace conversations. */
export const shopMessages = createMaker<SentShopMessage, ShopMessage, SentShopMessage>({
  kind: 'shop-message',
  textOf,
  async create({ peerId, text, type, attachments, isArchived }, messageId) {
    const sender = senderOf(author());
    const message: DirectMessageDoc = {
      messageId,
      // Both phones sort by it.
      createdAt: new Date(serverNow()),
      message: text || null,
      seenAt: null,
      senderId: sender.id,
      sender,
      type,
      attachments,
    };
    await sendZibboDirectMessage(message, peerId, { isArchived, sender, roomId: peerId });
    return { id: messageId, ...message };
  },
});

/** The messages of group rooms that are kept in the document database. */
export const groupMessages = createMaker({
  kind: 'stored-group-message',
  textOf: (message: GroupMessage) => textOf(message),
  async create({ roomId, text, type, attachments }: GroupMessage, id) {
    await addNewMessage(text, type, attachments, roomId, author(), type === MessageType.Image, id);
    return { id };
  },
});
