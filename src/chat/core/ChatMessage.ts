import { pickBy } from 'es-toolkit';

import { readBoolean, readId, readList, readOneOf, readRecord, readText, unwrapData } from '@/lib/read';

import { DeteleMessageTypeEnum } from './chatKinds';
import { type MessageMeta, readMessageMeta } from './MessageMeta';

export interface MessageSender {
  id: string;
  username?: string;
  avatarUrl?: string;
}

/** The short copy of a message that another one answers. */
export interface QuotedMessage {
  id: string;
  content: string;
  mediaType?: string;
  sender?: MessageSender;
  file?: string;
  fileThumb?: string;
  deleted?: boolean;
}

/** One message of a room of the main API. */
export interface ChatMessage {
  /** Equals `clientId` while the message is only queued. */
  id: string;
  /** Made on the phone and carried back on the saved message, to match it with its queued copy. */
  clientId?: string;
  conversationId: string;
  senderId: string;
  sender?: MessageSender;
  /** Text with mention markup; a poll's question; for a system message its kind, a colon and a value. */
  content: string;
  /** Travels in mixed case ("Text", "Image", "POLL"): compare it through `kindOf`. */
  mediaType?: string;
  file?: string;
  fileThumb?: string;
  replyTo?: QuotedMessage;
  mentionIds?: string[];
  meta?: MessageMeta;
  /** One emoji for each member who reacted, by user id. Absent when nobody has. */
  reactions?: Record<string, string>;
  deleteType?: DeteleMessageTypeEnum;
  deleteForUserIds?: string[];
  isBotMessage?: boolean;
  isPinned?: boolean;
  createdAt: string;
  updatedAt?: string;

  /** These four exist only on the phone. */
  localStatus?: 'sending' | 'failed';
  localUri?: string;
  /** As the picked file is called. Its copy at `localUri` has another name. */
  localName?: string;
  uploadProgress?: number;
}

export function kindOf(message: { mediaType?: string }): string {
  return (message.mediaType || 'TEXT').toUpperCase();
}

/** Only texts can be edited. */
export const isEdited = (message: ChatMessage) =>
  kindOf(message) === 'TEXT' && message.updatedAt !== undefined && message.updatedAt !== message.createdAt;

export function isDeletedFor(
  {
    deleteType,
    deleteForUserIds,
    senderId,
  }: Pick<ChatMessage, 'deleteType' | 'deleteForUserIds' | 'senderId'>,
  userId = '',
): boolean {
  if (deleteType === DeteleMessageTypeEnum.ALL) return true;
  if (deleteType === DeteleMessageTypeEnum.ME && senderId === userId) return true;
  return deleteForUserIds?.includes(userId) ?? false;
}

export function readMessageSender(value: unknown): MessageSender | undefined {
  const sent = readRecord(value);
  const id = readId(sent.id);
  return id ? { id, username: readText(sent.username), avatarUrl: readText(sent.avatarUrl) } : undefined;
}

function readQuotable(value: unknown): QuotedMessage | undefined {
  const sent = readRecord(value);
  const id = readId(sent.id);
  if (!id) return undefined;
  return {
    id,
    content: readText(sent.content) ?? '',
    mediaType: readText(sent.mediaType),
    sender: readMessageSender(sent.sender),
    file: readText(sent.file),
    fileThumb: readText(sent.fileThumb),
  };
}

function readReactions(value: unknown): ChatMessage['reactions'] {
  const entries = Object.entries(readRecord(value)).flatMap(([userId, emoji]) =>
    typeof emoji === 'string' && emoji ? [[userId, emoji] as const] : [],
  );
  return entries.length > 0 ? Object.fromEntries(entries) : undefined;
}

export function readChatMessage(value: unknown): ChatMessage | undefined {
  const message = readQuotable(value);
  if (!message) return undefined;
  const sent = readRecord(value);
  const quoted = readQuotable(sent.replyTo);
  return {
    ...message,
    clientId: readText(sent.clientId),
    conversationId: readId(sent.conversationId) ?? '',
    senderId: readId(sent.senderId) ?? message.sender?.id ?? '',
    replyTo: quoted && { ...quoted, deleted: readBoolean(readRecord(sent.replyTo).deleted) },
    mentionIds: readList(sent.mentionIds, readId),
    meta: readMessageMeta(sent.meta),
    reactions: readReactions(sent.reactions),
    deleteType: readOneOf(sent.deleteType, Object.values(DeteleMessageTypeEnum)),
    deleteForUserIds: readList(sent.deleteForUserIds, readId),
    isBotMessage: readBoolean(sent.isBotMessage),
    isPinned: readBoolean(sent.isPinned),
    createdAt: readText(sent.createdAt) ?? '',
    updatedAt: readText(sent.updatedAt),
  };
}

const sentMessage = (payload: unknown) => readRecord(readRecord(unwrapData(payload)).message);

/** The message of a "CHAT_MESSAGE" or "DELETE_MESSAGE" event. */
export const messageOfEvent = (payload: unknown) => readChatMessage(sentMessage(payload));

/** What an "UPDATE_MESSAGE" event says of a message: more than its two ids only where something changed. */
export type MessageUpdate = Pick<ChatMessage, 'id' | 'conversationId'> & Partial<ChatMessage>;

export function updateOfEvent(payload: unknown): MessageUpdate | undefined {
  const sent = sentMessage(payload);
  const message = readChatMessage(sent);
  return (
    message && {
      id: message.id,
      conversationId: message.conversationId,
      ...pickBy(message, (_value, field) => field in sent),
    }
  );
}
