import { readDate, readId, readList, readText } from '@/lib/read';
import type { StoredDocument } from '@/platform/documents/Documents';

import type { ChatUserDoc } from './ChatUserDoc';

/** One member's side of a direct or a marketplace conversation. */
export interface ConversationDoc {
  /** The peer's user id. */
  id: string;
  /** Absent when the peer has no chat profile. */
  receiver?: ChatUserDoc;
  displayName: string;
  /** A marketplace conversation. Stored only in archive copies, where both kinds lie together. */
  isZibbo: boolean;
  messageType: string;
  recentMessage: string;
  recentMessageCreatedBy?: string;
  recentMessageTime?: Date;
  seenBy: string[];
  pined: string[];
  isArchived: boolean;
  isMuted: boolean;
  /** The owner has blocked the peer. */
  isBlocked: boolean;
  createdAt?: Date;
  updatedAt?: Date;
}

export function readConversation(
  { id, data }: StoredDocument,
  isZibbo: boolean,
  receiver?: ChatUserDoc,
): ConversationDoc {
  return {
    id,
    receiver,
    displayName: readText(data.displayName) ?? receiver?.displayName ?? '',
    isZibbo,
    messageType: readText(data.messageType) ?? 'Text',
    recentMessage: readText(data.recentMessage) ?? '',
    recentMessageCreatedBy: readId(data.recentMessageCreatedBy),
    recentMessageTime: readDate(data.recentMessageTime),
    seenBy: readList(data.seenBy, readId),
    pined: readList(data.pined, readId),
    isArchived: data.isArchived === true,
    isMuted: data.isMuted === true,
    isBlocked: data.isBlocked === true,
    createdAt: readDate(data.createdAt),
    updatedAt: readDate(data.updatedAt),
  };
}
