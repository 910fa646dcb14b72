import { MessageType } from '@/chat/core/chatKinds';
import { sendZibboDirectMessage } from '@/chat/documents/conversations';
import { addNewMessage } from '@/chat/documents/groupRooms';
import { type Attachment, type DirectMessageDoc, senderOf } from '@/chat/documents/messageDocs';
import { serverNow } from '@/core/http/serverClock';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { documents } from '@/platform/documents';
import type { Kept } from '@/platform/documents/Documents';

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

type SentShopMessage = DirectMessageDoc & Kept & { id: string };

/**
 * Into a marketplace conversation. The phone keeps what it cannot send yet, so the same text once more is always another
 * message.
 */
export async function sendShopMessage({
  peerId,
  text,
  type,
  attachments,
  isArchived,
}: ShopMessage): Promise<SentShopMessage> {
  const sender = senderOf(author());
  const messageId = documents.newId();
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
  const { arrival } = await sendZibboDirectMessage(message, peerId, { isArchived, sender, roomId: peerId });
  return { id: messageId, ...message, arrival };
}

/** Into a group room that is kept in the document database. */
export const sendGroupMessage = async ({ roomId, text, type, attachments }: GroupMessage) =>
  addNewMessage(text, type, attachments, roomId, author(), type === MessageType.Image);
