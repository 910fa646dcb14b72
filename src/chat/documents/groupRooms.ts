import { difference, uniq } from 'es-toolkit';

import { COLLECTION, type MessageType, TYPE_MESSAGE } from '@/chat/core/chatKinds';
import { getNameCollection } from '@/core/format/names';
import type { User } from '@/core/user/User';
import { readRecord } from '@/lib/read';
import { documents } from '@/platform/documents';
import type { DocumentData } from '@/platform/documents/Documents';
import { addToList } from '@/platform/documents/ListChange';
import { randomUuid } from '@/platform/random';

import { archivePath, roomPath } from './chatPaths';
import { holdsId, removeId, toggleId } from './idLists';
import { type Attachment, type GroupMessageDoc, senderOf } from './messageDocs';
import { readRoom, type RoomDoc } from './RoomDoc';
import { updateIfPresent } from './updateIfPresent';

export type RoomFields = Pick<RoomDoc, 'roomName' | 'photoUrl' | 'description'>;
type Identified = { id: string };

async function fetchRoom(roomId: string) {
  const room = await documents.get(roomPath(roomId));
  return room ? readRoom(room) : undefined;
}

const addMessage = (message: GroupMessageDoc) => documents.add(COLLECTION.MESSAGES, message);

const announce = (text: string, userId: string, roomId: string) =>
  addMessage({ userId, roomId, createdAt: new Date(), isBotMessage: true, text, reads: [] });

/** Changes a room, and the acting member's archive copy of it. Tells whether the room exists. */
async function changeRoom(roomId: string, actorId: string, fields: Parameters<typeof updateIfPresent>[1]) {
  const room = await updateIfPresent(roomPath(roomId), fields);
  if (holdsId(room?.archiveIds, actorId)) await updateIfPresent(archivePath(actorId, roomId), fields);
  return room !== undefined;
}

async function changeMembers(roomId: string, actorId: string, text: string, fields: DocumentData) {
  const withSummary = ({ lastUser }: DocumentData) => ({
    ...fields,
    lastUser: { ...readRecord(lastUser), lastMessage: text },
  });
  if (await changeRoom(roomId, actorId, withSummary)) await announce(text, actorId, roomId);
}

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
  const now = new Date();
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

export async function addUserToChatRoom(
  users: Identified[],
  roomId: string,
  actorId: string,
  actorName: string,
) {
  const room = await fetchRoom(roomId);
  const newIds = room ? difference(uniq(users.map(({ id }) => id)), room.members) : [];
  if (newIds.length === 0) return;
  const text = `${actorName} added ${newIds.length} ${newIds.length === 1 ? 'member' : 'members'}`;
  await changeMembers(roomId, actorId, text, { members: addToList(...newIds) });
}

// The query for pinned rooms does not test membership, so whoever goes must leave `pined` too.
const without = (userId: string) => ({ members: removeId(userId), pined: removeId(userId) });

export const removeUserFromGroup = (user: Identified, actor: User, roomId: string) =>
  changeMembers(roomId, actor.id, `${getNameCollection(actor)} removed 1 member`, without(user.id));

export async function updateGroupAdmin(userId: string, actor: Identified, roomId: string) {
  const room = await fetchRoom(roomId);
  if (room) await changeRoom(roomId, actor.id, { admins: toggleId(room.admins, userId) });
}

/** The last member cannot leave. */
export async function leaveNFTConversation(userId: string, roomId: string, removesArchiveCopy = false) {
  const room = await fetchRoom(roomId);
  if (!room || room.members.length === 1) return;
  await announce('1 member left group', userId, roomId);
  if (removesArchiveCopy) await documents.delete(archivePath(userId, roomId));
  await documents.update(roomPath(roomId), {
    ...without(userId),
    ...(removesArchiveCopy && { archiveIds: removeId(userId) }),
  });
}

export async function muteRoomNotification(userId: string, roomId: string) {
  await changeRoom(roomId, userId, { muted: addToList(userId) });
}

export async function unmuteRoomNotification(userId: string, roomId: string) {
  await changeRoom(roomId, userId, { muted: removeId(userId) });
}

export async function readMessage(roomId: string, userId: string) {
  if (roomId && userId) await updateIfPresent(roomPath(roomId), { reads: addToList(userId) });
}

export async function addNewMessage(
  text: string,
  type: MessageType,
  attachments: Attachment[],
  roomId: string,
  author: User | null,
  isImage = false,
) {
  if (!roomId || !author) return;
  const now = new Date();
  const sender = senderOf(author);
  await addMessage({ text, type, attachments, sender, roomId, isImage, createdAt: now });

  const { avatarThumbnailUrl: _, ...names } = sender;
  const lastMessage = attachments.length > 0 ? 'An attachment' : text;
  await changeRoom(roomId, sender.id, {
    updatedAt: now,
    lastUser: { ...names, type, lastMessage, isImage, updatedAt: now },
    reads: [sender.id],
  });
}
