/*
 * Handles the storage of two-person conversations, built once and handed out twice, for `DIRECT`
 * and for `ZIBBO`. A conversation is stored double: each member has a side of their own, which
 * holds the summary, and a message collection of their own. Sending prepares the writes for both
 * members, commits them together, and then lets the sender's summary be renewed in the background.
 * Looking up, creating, marking as seen and leaving touch only the caller's half.
 */
import { MessageType } from '@/chat/core/chatKinds';
import { CodedError } from '@/core/http/CodedError';
import { serverNow } from '@/core/http/serverClock';
import { documents } from '@/platform/documents';
import { documentPath } from '@/platform/documents/documentPath';
import type { DocumentWrite } from '@/platform/documents/Documents';
import { addToList } from '@/platform/documents/ListChange';

import { type ConversationKind, DIRECT, ZIBBO } from './chatPaths';
import { fetchChatProfile } from './chatProfiles';
import { readConversation } from './ConversationDoc';
import { getFollowed } from './followed';
import { type DirectMessageDoc, readStoredMessage, type Sender, type StoredMessage } from './messageDocs';
import { renewSummary } from './renewSummary';
import { updateIfPresent } from './updateIfPresent';

/** Where the sender's own summary goes while they have the conversation archived. */
export interface ArchiveTarget {
  isArchived: boolean;
  sender: Sender;
  /** The peer's user id. */
  roomId: string;
}

function emptySide(ownerId: string) {
  const createdAt = new Date(serverNow());
  return {
    createdAt,
    displayName: '',
    messageType: MessageType.Text,
    recentMessage: '',
    recentMessageCreatedBy: ownerId,
    recentMessageTime: createdAt,
    updatedAt: createdAt,
    seenBy: [],
    typingUsers: [],
    pined: [],
  };
}

type Summarized = Pick<StoredMessage, 'type' | 'createdAt' | 'senderId'> & { message: string | null };

/**
 * Fits a message about to be sent as well as one read back. `updatedAt` takes the message's own
 * time, not the time of writing, because `renewSummary` compares it with the newest message to see
 * whether a later one was covered.
 */
const summaryOf = ({ type, createdAt, message, senderId }: Summarized, seenBy: string[]) => ({
  messageType: type,
  type,
  updatedAt: createdAt,
  recentMessageTime: createdAt,
  recentMessage: message,
  recentMessageCreatedBy: senderId,
  seenBy,
});

function conversationsOf(kind: ConversationKind) {
  async function find(userId: string, peerId: string) {
    const side = await documents.get(kind.side(userId, peerId));
    return side ? readConversation(side, kind.isZibbo, await fetchChatProfile(peerId)) : undefined;
  }

  /** Only the caller's side; the first message brings the peer's into being. */
  async function create(userId: string, peerId: string) {
    // Asked before anything is written, so a lookup that throws leaves no empty side behind.
    const receiver = await fetchChatProfile(peerId);
    const data = emptySide(userId);
    await documents.set(kind.side(userId, peerId), data);
    return readConversation({ id: peerId, data }, kind.isZibbo, receiver);
  }

  async function sideOf(
    ownerId: string,
    peerId: string,
    message: DirectMessageDoc,
    seenBy: string[],
    archive?: ArchiveTarget,
  ): Promise<DocumentWrite[]> {
    const side = kind.side(ownerId, peerId);
    // Only the sender's call passes `archive`; the peer's summary goes to their side even where
    // the sender has archived the chat.
    const archiveCopy = archive?.isArchived && kind.archiveCopy(archive.sender.id, archive.roomId);
    const [known, archived] = await Promise.all([
      getFollowed(side),
      archiveCopy ? getFollowed(archiveCopy) : null,
    ]);
    // A block on either side stops the message for both, since `send` waits for both lists of
    // writes before it commits.
    if (known?.data.isBlocked === true) throw new CodedError('CHAT_BLOCKED');
    // The empty side comes before the update, which needs a document to change.
    return [
      ...(known ? [] : [{ set: side, data: emptySide(ownerId) }]),
      // Under its own id, so that the same message sent again is no second one.
      { set: `${kind.messages(ownerId, peerId)}/${documentPath(message.messageId)}`, data: message },
      { update: archiveCopy && archived ? archiveCopy : side, data: summaryOf(message, seenBy) },
    ];
  }

  /** Both members get it, or neither. */
  async function send(message: DirectMessageDoc, peerId: string, archive?: ArchiveTarget) {
    const senderId = message.sender.id;
    // When A writes to B, B's summary starts with `seenBy` [] and A's with [A], so it is unread
    // only for B.
    const [theirs, own] = await Promise.all([
      sideOf(peerId, senderId, message, []),
      sideOf(senderId, peerId, message, [senderId], archive),
    ]);
    const kept = await documents.commit([...theirs, ...own]);
    // Picks the one summary that was updated, either the side or the archive copy; the `set`
    // writes have no `update` and fall out.
    const places = own.flatMap((write) => ('update' in write ? [write.update] : []));
    const messages = { collection: kind.messages(senderId, peerId) };
    // Not waited for: it starts when the commit has arrived and swallows its own errors. An answer
    // that it puts back goes in with an empty `seenBy`.
    void renewSummary(kept, { createdAt: message.createdAt, senderId, places, messages }, (newest) =>
      summaryOf(readStoredMessage(newest), []),
    );
    return kept;
  }

  async function markSeen(peerId: string, userId: string) {
    if (peerId && userId) await updateIfPresent(kind.side(userId, peerId), { seenBy: addToList(userId) });
  }

  /** The peer keeps their side. */
  async function leave(userId: string, peerId: string, removesArchiveCopy = false) {
    const collection = kind.messages(userId, peerId);
    const messages = await documents.query({ collection });
    await Promise.all([
      ...messages.map(({ id }) => documents.delete(`${collection}/${id}`)),
      ...(removesArchiveCopy ? [documents.delete(kind.archiveCopy(userId, peerId))] : []),
    ]);
    // Last, so that when a message cannot be deleted the side is still there and leaving can be
    // tried again.
    await documents.delete(kind.side(userId, peerId));
  }

  return { find, create, send, markSeen, leave };
}

export const {
  find: checkConversationExisted,
  create: createNewConversation,
  send: sendDirectMessage,
  markSeen: readDirectMessage,
  leave: leaveDMConversation,
} = conversationsOf(DIRECT);

export const {
  find: checkZibboConversationExisted,
  create: createNewZibboConversation,
  send: sendZibboDirectMessage,
  markSeen: readDirectZibboMessage,
  leave: leaveZibboConversation,
} = conversationsOf(ZIBBO);
