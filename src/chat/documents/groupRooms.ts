/*
 * Creates group rooms, changes their settings, and writes messages into them. A room document
 * carries the summary of its newest message in `lastUser`, so creating a room and sending both
 * write a message and a matching summary. Settings go through `changeRoom`, which also reaches the
 * acting member's archive copy, while read marks touch the room alone. `addNewMessage` commits
 * message and summaries together and leaves a check for later answers running behind it.
 */
import { COLLECTION, type MessageType, TYPE_MESSAGE } from '@/chat/core/chatKinds';
import { serverNow } from '@/core/http/serverClock';
import type { User } from '@/core/user/User';
import { readList, readRecord } from '@/lib/read';
import { documents } from '@/platform/documents';
import { documentPath } from '@/platform/documents/documentPath';
import type { DocumentData, DocumentQuery } from '@/platform/documents/Documents';
import { addToList } from '@/platform/documents/ListChange';
import { randomUuid } from '@/platform/random';

import { roomPath } from './chatPaths';
import { addMessage, changeRoom, fetchRoom, placesOf } from './groupRoomDocs';
import { removeId } from './idLists';
import { type Attachment, type GroupMessageDoc, senderOf } from './messageDocs';
import { renewSummary } from './renewSummary';
import type { RoomDoc } from './RoomDoc';
import { updateIfPresent } from './updateIfPresent';

export type RoomFields = Pick<RoomDoc, 'roomName' | 'photoUrl' | 'description'>;

/**
 * Answers undefined without a creator and when a step throws, so callers check the result instead
 * of catching. `members` is stored as given; the creator is not added to it.
 */
export async function createGroupChat(
  members: string[],
  roomName: string,
  photoUrl: string,
  description: string,
  creator: User | null,
  typeMessage: number = TYPE_MESSAGE.NFT,
): Promise<RoomDoc | undefined> {
  if (!creator) return undefined;
  const id = randomUuid();
  // One time for the room, its summary and the first message, so the three agree.
  const now = new Date(serverNow());
  const { id: userId, username, avatarUrl } = creator;
  const text = `${username ?? ''} created group ${roomName}`;
  try {
    await documents.set(roomPath(id), {
      id,
      roomName,
      collections: null,
      photoUrl,
      description,
      typeMessage,
      createdAt: now,
      updatedAt: now,
      members,
      createdBy: userId,
      muted: [],
      reads: [userId],
      lastUser: { id: userId, username, avatarUrl, lastMessage: text, isImage: false, updatedAt: now },
    });
    await addMessage({ userId, roomId: id, createdAt: now, isBotMessage: true, text });
    return await fetchRoom(id);
  } catch (error) {
    console.warn('Error creating group chat:', error);
    return undefined;
  }
}

export async function editGroupChat(fields: RoomFields, roomId: string, userId: string) {
  await changeRoom(roomId, userId, fields);
}

export async function muteRoomNotification(userId: string, roomId: string) {
  await changeRoom(roomId, userId, { muted: addToList(userId) });
}

/**
 * `removeId` takes out the number too: for "42" both "42" and 42 leave the list.
 */
export async function unmuteRoomNotification(userId: string, roomId: string) {
  await changeRoom(roomId, userId, { muted: removeId(userId) });
}

export async function readMessage(roomId: string, userId: string) {
  if (roomId && userId) await updateIfPresent(roomPath(roomId), { reads: addToList(userId) });
}

/**
 * Also rebuilds a summary from a stored message, hence the loosely typed fields. An attachment
 * hides the text: a picture sent with "Hi" is listed as 'An attachment'.
 */
export function summaryOf(message: DocumentData, reads: string[]) {
  const { text, type, attachments, sender, isImage, createdAt } = message;
  const { avatarThumbnailUrl: _, ...names } = readRecord(sender);
  const lastMessage = readList(attachments, readRecord).length > 0 ? 'An attachment' : text;
  // Both times are the message's own: `roomPreviews` matches the inner one to find the summary
  // that shows a message, `renewSummary` compares the outer one.
  return {
    updatedAt: createdAt,
    lastUser: { ...names, type, lastMessage, isImage, updatedAt: createdAt },
    reads,
  };
}

/**
 * Sending again with the same `messageId` writes to the same document; left out, each call gets a
 * new id.
 */
export async function addNewMessage(
  text: string,
  type: MessageType,
  attachments: Attachment[],
  roomId: string,
  author: User | null,
  isImage = false,
  messageId = documents.newId(),
) {
  if (!roomId || !author) return undefined;
  // Every phone sorts by it.
  const now = new Date(serverNow());
  const sender = senderOf(author);
  const message: GroupMessageDoc = { text, type, attachments, sender, roomId, isImage, createdAt: now };
  // Empty when the room has no document; the message is then stored without a summary.
  const places = await placesOf(roomId, sender.id);
  const kept = await documents.commit([
    { set: documentPath(COLLECTION.MESSAGES, messageId), data: message },
    ...places.map((update) => ({ update, data: summaryOf(message, [sender.id]) })),
  ]);
  const messages: DocumentQuery = {
    collection: COLLECTION.MESSAGES,
    where: [['roomId', '==', roomId]],
  };
  // Nobody has read both.
  void renewSummary(kept, { createdAt: now, senderId: sender.id, places, messages }, ({ data }) =>
    summaryOf(data, []),
  );
  return kept;
}
