/*
 * Builds the live queries for stored messages: pinned, deleted or newest ones. A conversation is
 * read from the member's own copy, whose path holds both ids, while group messages share one
 * collection and are told apart by roomId. Each hook pairs a fixed selection with one of these two
 * sources, and a missing id turns the query into null instead of a path with a gap.
 */
import { COLLECTION } from '@/chat/core/chatKinds';
import { type ConversationKind, DIRECT, ZIBBO } from '@/chat/documents/chatPaths';
import { readStoredMessage } from '@/chat/documents/messageDocs';
import { useLiveQuery } from '@/chat/documents/useLiveQuery';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import type { Condition, DocumentQuery } from '@/platform/documents/Documents';

type Selection = Omit<DocumentQuery, 'collection'>;

const PINNED: Selection = {
  where: [['pinedAt', '!=', null]],
  orderBy: { field: 'pinedAt', direction: 'desc' },
  limit: 30,
};
// Ordering by the field leaves out every message that was never deleted.
const MARKED_DELETED: Selection = { orderBy: { field: 'isDeleteAll', direction: 'desc' }, limit: 9999 };
/**
 * Whoever watches the newest messages also compares the length of a result with this limit to tell
 * whether the list is full, so both must use the same number.
 */
export const NEWEST_LIMIT = 10_000;
export const NEWEST: Selection = { orderBy: { field: 'createdAt', direction: 'desc' }, limit: NEWEST_LIMIT };

function useOwnCopies(kind: ConversationKind, selection: Selection, peerId: string, userId: string) {
  return useLiveQuery(
    peerId && userId ? { ...selection, collection: kind.messages(userId, peerId) } : null,
    readStoredMessage,
  );
}

/** @public Only marketplace rooms read their stored messages at present. */
export const usePinedDMs = (peerId: string, userId: string) => useOwnCopies(DIRECT, PINNED, peerId, userId);
export const usePinedZibboDMs = (peerId: string, userId: string) =>
  useOwnCopies(ZIBBO, PINNED, peerId, userId);

/** @alias */
export const useZibboPinedDMs = usePinedZibboDMs;

/** @public Only marketplace rooms read their stored messages at present. */
export const useDeletedDMs = (peerId: string, userId: string) =>
  useOwnCopies(DIRECT, MARKED_DELETED, peerId, userId);
export const useDeletedZibboDMs = (peerId: string, userId: string) =>
  useOwnCopies(ZIBBO, MARKED_DELETED, peerId, userId);

/**
 * The room condition joins those of the selection rather than replacing them: PINNED ends up with
 * two, the room and a set pinedAt.
 */
function useRoomMessages(roomId: string, { where = [], ...selection }: Selection) {
  const inRoom: Condition = ['roomId', '==', roomId];
  return useLiveQuery(
    roomId ? { ...selection, collection: COLLECTION.MESSAGES, where: [inRoom, ...where] } : null,
    readStoredMessage,
  );
}

export const useGroupMessages = (roomId: string) => useRoomMessages(roomId, NEWEST);
export const usePinedGroupMessage = (roomId: string) => useRoomMessages(roomId, PINNED);

/** @public No group room reads it at present. */
export function useDeletedGroupMessage(roomId: string) {
  // Deleted for all and deleted for this member are two live queries, and a message that fits both
  // stands in both lists. An empty list can also mean that the answer is still to come.
  const userId = useCurrentUser()?.id ?? '';
  const forAll = useRoomMessages(roomId, { where: [['isDeleteAll', '==', true]] });
  const forMe = useRoomMessages(roomId, { where: [['deletedIds', 'array-contains', userId]] });
  return { deleteAllMessages: forAll.data ?? [], deleteForMeMessages: forMe.data ?? [] };
}
