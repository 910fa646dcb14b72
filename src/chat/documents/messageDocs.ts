import { pick } from 'es-toolkit';

import { MessageType } from '@/chat/core/chatKinds';
import type { User } from '@/core/user/User';
import { readDate, readId, readList, readOneOf, readRecord, readText } from '@/lib/read';
import type { StoredDocument } from '@/platform/documents/Documents';

export interface Attachment {
  url: string;
  /** The MIME type. */
  type: string;
  name: string;
}

/** What other members may learn of a message's author. */
export const senderOf = (user: User) =>
  pick(user, ['id', 'username', 'firstName', 'lastName', 'avatarUrl', 'avatarThumbnailUrl']);

export type Sender = ReturnType<typeof senderOf>;

/** A message of a conversation as it is sent. Both members get a copy, and `messageId` pairs the two. */
export type DirectMessageDoc = {
  messageId: string;
  message: string | null;
  type: MessageType;
  attachments: Attachment[];
  sender: Sender;
  senderId: string;
  createdAt: Date;
  seenAt: null;
};

/** A message of a group room as it is sent. */
export type GroupMessageDoc = { roomId: string; text: string; createdAt: Date } & (
  | { type: MessageType; attachments: Attachment[]; sender: Sender; isImage: boolean }
  | { isBotMessage: true; userId: string; reads?: string[] }
);

/** A message of either kind as it is read back. */
export interface StoredMessage {
  /** Of this copy's document. */
  id: string;
  message: string;
  type: MessageType;
  attachments: Attachment[];
  senderId?: string;
  sender: { username?: string };
  createdAt?: Date;
  isBotMessage: boolean;
  isEdited: boolean;
  isDeleteAll: boolean;
  deletedIds: string[];
  pinedAt?: Date;
}

function readAttachment(value: unknown): Attachment {
  const { url, type, name } = readRecord(value);
  return { url: readText(url) ?? '', type: readText(type) ?? '', name: readText(name) ?? '' };
}

export function readStoredMessage({ id, data }: StoredDocument): StoredMessage {
  const sender = readRecord(data.sender);
  return {
    id,
    message: readText(data.message ?? data.text) ?? '',
    type: readOneOf(data.type, Object.values(MessageType)) ?? MessageType.Text,
    attachments: readList(data.attachments, readAttachment),
    senderId: readId(data.senderId ?? sender.id ?? data.userId),
    sender: { username: readText(sender.username) },
    createdAt: readDate(data.createdAt),
    isBotMessage: data.isBotMessage === true,
    isEdited: data.isEdited === true,
    isDeleteAll: data.isDeleteAll === true,
    deletedIds: readList(data.deletedIds, readId),
    pinedAt: readDate(data.pinedAt),
  };
}
