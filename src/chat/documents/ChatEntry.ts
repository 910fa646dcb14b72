/*
 * Tells the two kinds of chat list entry apart and reads archive copies, where rooms and
 * conversations lie together.
 */
import { readDate, readId, readRecord } from '@/lib/read';
import type { StoredDocument } from '@/platform/documents/Documents';

import { readChatUser } from './ChatUserDoc';
import { type ConversationDoc, readConversation } from './ConversationDoc';
import { readRoom, type RoomDoc } from './RoomDoc';

/** An item of a chat list. */
export type ChatEntry = ConversationDoc | RoomDoc;

/** The entry as its list showed it when the member archived it. */
export type ArchivedChatDoc = ChatEntry & { archiveAt?: Date };

/**
 * Works because `readConversation` fills in `messageType` even when none is stored, while a room
 * has only `typeMessage`.
 */
export const isRoom = (entry: ChatEntry): entry is RoomDoc => !('messageType' in entry);

export function readArchivedChat({ id, data }: StoredDocument): ArchivedChatDoc {
  // The id inside the copy comes first, since the copy's own document id need not be that of the
  // chat.
  const chat = { id: readId(data.id) ?? id, data };
  const archiveAt = readDate(data.archiveAt);
  if (!data.messageType) return { ...readRoom(chat), archiveAt };
  const receiver = readRecord(data.receiver).id ? readChatUser(chat.id, data.receiver) : undefined;
  return { ...readConversation(chat, data.isZibbo === true, receiver), archiveAt };
}
