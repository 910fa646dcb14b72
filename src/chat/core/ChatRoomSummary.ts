import { readUser, type User } from '@/core/user/User';
import {
  firstText,
  isRecord,
  readBoolean,
  readId,
  readList,
  readNumber,
  readOneOf,
  readRecord,
  readText,
} from '@/lib/read';

import { ConversationTypeEnum } from './chatKinds';
import { type ChatMessage, readChatMessage } from './ChatMessage';

/** One item of the room lists. The server has several names for most of these; the reader folds them. */
export interface ChatRoomSummary {
  id: string;
  type: ConversationTypeEnum;
  /** Of a group, or of the store in a shop chat. */
  name?: string;
  avatarUrl?: string;
  /** A group's creator; in a shop chat, the store's side. */
  ownerId?: string;
  adminIds: string[];
  otherUser?: User & { onlineAt?: string };
  isPinned: boolean;
  isMuted?: boolean;
  /** The member's own saved-messages room. */
  isSaved?: boolean;
  unseenCount: number;
  lastMessage?: ChatMessage;
}

function readKind(room: Record<string, unknown>): ConversationTypeEnum {
  if (room.isGroup) return ConversationTypeEnum.GROUP;
  const named = readOneOf(room.type ?? room.conversationType, Object.values(ConversationTypeEnum));
  if (named === ConversationTypeEnum.GROUP) return named;
  return room.isZibbo ? ConversationTypeEnum.ZIBBO : (named ?? ConversationTypeEnum.PRIVATE);
}

function readLastMessage(value: unknown) {
  if (!isRecord(value)) return undefined;
  // The lists may leave out the id, which nothing in a preview needs.
  return readChatMessage({
    ...value,
    id: value.id ?? 'last',
    content: firstText(value.content, value.text, value.message),
  });
}

export function readChatRoomSummary(value: unknown): ChatRoomSummary | undefined {
  const sent = readRecord(value);
  const id = readId(sent.id) ?? readId(sent.conversationId) ?? readId(sent.roomId);
  if (!id) return undefined;
  const otherUser = readUser(sent.otherUser);
  return {
    id,
    type: readKind(sent),
    name: firstText(sent.name, sent.groupName, sent.title),
    avatarUrl: firstText(sent.image, sent.groupImage, sent.avatarUrl, sent.avatar),
    ownerId: readId(sent.ownerId),
    adminIds: readList(sent.adminIds, readId),
    otherUser: otherUser && { ...otherUser, onlineAt: readText(readRecord(sent.otherUser).onlineAt) },
    isPinned: sent.isPinned === true,
    isMuted: readBoolean(sent.isMuted),
    isSaved: readBoolean(sent.isSaved),
    unseenCount: readNumber(sent.unseenCount) ?? 0,
    lastMessage: readLastMessage(sent.lastMessage),
  };
}
