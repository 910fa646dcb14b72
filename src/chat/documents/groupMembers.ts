/*
 * Changes who belongs to a group room and who administers it. Adding and removing go through
 * `changeMembers`, which updates the room, the acting member's archive copy and the summary line,
 * then posts the same text as a bot message. Admin changes post nothing, and leaving takes a path
 * of its own because the archive copy may go with the member.
 */
import { difference, uniq } from 'es-toolkit';

import { getNameCollection } from '@/core/format/names';
import { serverNow } from '@/core/http/serverClock';
import type { User } from '@/core/user/User';
import { readRecord } from '@/lib/read';
import { documents } from '@/platform/documents';
import type { DocumentData } from '@/platform/documents/Documents';
import { addToList } from '@/platform/documents/ListChange';

import { archivePath, roomPath } from './chatPaths';
import { addMessage, changeRoom, fetchRoom } from './groupRoomDocs';
import { removeId, toggleId } from './idLists';

type Identified = { id: string };

const announce = (text: string, userId: string, roomId: string) =>
  addMessage({ userId, roomId, createdAt: new Date(serverNow()), isBotMessage: true, text, reads: [] });

async function changeMembers(roomId: string, actorId: string, text: string, fields: DocumentData) {
  // A function, so that the room and the archive copy each keep the rest of their own `lastUser`;
  // only its `lastMessage` is replaced.
  const withSummary = ({ lastUser }: DocumentData) => ({
    ...fields,
    lastUser: { ...readRecord(lastUser), lastMessage: text },
  });
  if (await changeRoom(roomId, actorId, withSummary)) await announce(text, actorId, roomId);
}

export async function addUserToChatRoom(
  users: Identified[],
  roomId: string,
  actorId: string,
  actorName: string,
) {
  const room = await fetchRoom(roomId);
  // With members [b], adding a, a and b leaves [a], announced as 1 member. A missing room gives an
  // empty list as well, and nothing is written.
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
  // Whoever is an admin stops being one, anyone else becomes one.
  if (room) await changeRoom(roomId, actor.id, { admins: toggleId(room.admins, userId) });
}

/** The last member cannot leave. */
export async function leaveNFTConversation(userId: string, roomId: string, removesArchiveCopy = false) {
  const room = await fetchRoom(roomId);
  if (!room || room.members.length === 1) return;
  await announce('1 member left group', userId, roomId);
  // The copy goes before the membership, so a failed delete leaves the member in the room.
  if (removesArchiveCopy) await documents.delete(archivePath(userId, roomId));
  await documents.update(roomPath(roomId), {
    ...without(userId),
    ...(removesArchiveCopy && { archiveIds: removeId(userId) }),
  });
}
