/*
 * Builds the document paths for profiles, rooms, conversations and archive copies, without reading
 * or writing anything. A room has one path for everyone, while a conversation's path starts from
 * its owner, so each of the two members has a separate one.
 */
import { COLLECTION } from '@/chat/core/chatKinds';
import { documentPath } from '@/platform/documents/documentPath';

const { USERS, ROOMS, ARCHIVE } = COLLECTION;

export const profilePath = (userId: string) => documentPath(USERS, userId);
export const roomPath = (roomId: string) => documentPath(ROOMS, roomId);
export const archivesPath = (userId: string) => documentPath(USERS, userId, ARCHIVE);
/**
 * The key has to come from `archiveKeyOf`: a marketplace peer's bare id would point at the direct
 * conversation's copy.
 */
export const archivePath = (userId: string, key: string) => documentPath(USERS, userId, ARCHIVE, key);

/** A member may archive both conversations with one peer, so their copies need different keys. */
export const archiveKeyOf = ({ id, isZibbo }: { id: string; isZibbo?: boolean }) =>
  isZibbo ? `zibbo_${id}` : id;

function conversationKind(isZibbo: boolean, conversations: string, messages: string) {
  return {
    isZibbo,
    list: (ownerId: string) => documentPath(USERS, ownerId, conversations),
    // Swapping the arguments gives the other member's side, which is how a push checks whether its
    // recipient has muted the sender.
    side: (ownerId: string, peerId: string) => documentPath(USERS, ownerId, conversations, peerId),
    messages: (ownerId: string, peerId: string) =>
      documentPath(USERS, ownerId, conversations, peerId, messages),
    // Goes through `archiveKeyOf` so that it meets the copy stored on archiving: for peer `b`,
    // ZIBBO gives the key `zibbo_b` and DIRECT gives `b`.
    archiveCopy: (ownerId: string, peerId: string) =>
      archivePath(ownerId, archiveKeyOf({ id: peerId, isZibbo })),
  };
}

/** Where the documents of direct, or of marketplace, conversations lie. */
export type ConversationKind = ReturnType<typeof conversationKind>;

export const DIRECT = conversationKind(false, COLLECTION.CONVERSATIONS, COLLECTION.MESSAGES);
export const ZIBBO = conversationKind(true, COLLECTION.ZIBBOCONVERSATIONS, COLLECTION.ZIBBOMESSAGES);
