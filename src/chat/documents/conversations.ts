import { MessageType } from '@/chat/core/chatKinds';
import { documents } from '@/platform/documents';
import { addToList } from '@/platform/documents/ListChange';

import { type ConversationKind, DIRECT, ZIBBO } from './chatPaths';
import { fetchChatProfile } from './chatProfiles';
import { readConversation } from './ConversationDoc';
import type { DirectMessageDoc, Sender } from './messageDocs';
import { updateIfPresent } from './updateIfPresent';

/** Where the sender's own summary goes while they have the conversation archived. */
export interface ArchiveTarget {
  isArchived: boolean;
  sender: Sender;
  /** The peer's user id. */
  roomId: string;
}

function emptySide(ownerId: string) {
  const createdAt = new Date();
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

const summaryOf = ({ type, createdAt, message, senderId }: DirectMessageDoc, seenBy: string[]) => ({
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
    const receiver = await fetchChatProfile(peerId);
    const data = emptySide(userId);
    await documents.set(kind.side(userId, peerId), data);
    return readConversation({ id: peerId, data }, kind.isZibbo, receiver);
  }

  async function writeSide(
    ownerId: string,
    peerId: string,
    message: DirectMessageDoc,
    seenBy: string[] = [],
    archive?: ArchiveTarget,
  ) {
    const side = kind.side(ownerId, peerId);
    if (!(await documents.get(side))) await documents.set(side, emptySide(ownerId));
    await documents.add(kind.messages(ownerId, peerId), message);

    const summary = summaryOf(message, seenBy);
    const copy =
      archive?.isArchived &&
      (await updateIfPresent(kind.archiveCopy(archive.sender.id, archive.roomId), summary));
    if (!copy) await documents.update(side, summary);
  }

  async function send(message: DirectMessageDoc, peerId: string, archive?: ArchiveTarget) {
    const senderId = message.sender.id;
    await writeSide(peerId, senderId, message);
    await writeSide(senderId, peerId, message, [senderId], archive);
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
    await documents.delete(kind.side(userId, peerId));
  }

  return { find, create, writeSide, send, markSeen, leave };
}

export const {
  find: checkConversationExisted,
  create: createNewConversation,
  writeSide: updateUserConversation,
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
