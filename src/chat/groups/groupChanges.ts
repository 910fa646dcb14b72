import { pick, uniqBy } from 'es-toolkit';

import { uploadGroupFile } from '@/chat/core/chatUploads';
import { groupPerms } from '@/chat/core/groupPerms';
import { fetchRoom, roomChanges } from '@/chat/info/roomChanges';
import { removeRoom, roomChoices } from '@/chat/info/roomChoices';
import { readRoomDetail, type RoomDetail } from '@/chat/room/history/RoomDetail';
import { Chat } from '@/core/api/Chat';
import { untilGone } from '@/core/http/isGone';
import { answerOr } from '@/core/sending/answerOr';
import type { User } from '@/core/user/User';
import { readId, readRecord, unwrapData } from '@/lib/read';
import { navigate } from '@/navigation/navigate';
import { navigationRef } from '@/navigation/navigationRef';
import { screens } from '@/navigation/screens';
import { pickers } from '@/platform/pickers';

type Changes = { name?: string; description?: string } | { avatar: string };

/** After a lost answer, the group itself tells whether it has changed. */
const onceGroup = async (roomId: string, hasChanged: (group: RoomDetail) => boolean) => {
  const group = await fetchRoom(roomId);
  return hasChanged(group) ? group : undefined;
};

async function sendChanges(roomId: string, changes: Changes): Promise<RoomDetail> {
  const group = readRoomDetail(unwrapData(await Chat.UpdateGroupChat(roomId, changes)));
  if (!group) throw new Error('The answer holds no group');
  return group;
}

/** Saves the changes, and answers the group as it is now. */
export async function updateGroup(roomId: string, changes: Changes): Promise<RoomDetail> {
  const group = await answerOr(sendChanges(roomId, changes), () =>
    onceGroup(roomId, (now) =>
      Object.entries(changes).every(([field, value]) => value === (now[field as keyof RoomDetail] ?? '')),
    ),
  );
  // The answer may say no more than which group it is.
  if ('avatar' in changes) roomChanges.note(roomId, { avatar: group.avatar ?? changes.avatar });
  else roomChanges.note(roomId, group.name ? pick(group, ['name', 'description']) : changes);
  return group;
}

const changeMembers = (room: RoomDetail, change: (members: User[]) => User[]) =>
  roomChanges.note(room.id, { userList: change(roomChanges.latest(room).userList) });

// Both name only whom they are about. A whole new list would throw out whoever joins while it is on its way.

export async function addMembers(room: RoomDetail, users: readonly User[]): Promise<void> {
  const adding = groupPerms.add(
    room.id,
    users.map(({ id }) => id),
  );
  await answerOr(adding, () =>
    onceGroup(room.id, ({ userList }) =>
      users.every(({ id }) => userList.some((member) => member.id === id)),
    ),
  );
  changeMembers(room, (members) => uniqBy([...members, ...users], ({ id }) => id));
}

export async function removeMember(room: RoomDetail, userId: string): Promise<void> {
  await answerOr(untilGone(groupPerms.remove(room.id, userId)), () =>
    // Whoever removes somebody is still there.
    onceGroup(room.id, ({ userList }) => userList.length > 0 && userList.every(({ id }) => id !== userId)),
  );
  changeMembers(room, (members) => members.filter(({ id }) => id !== userId));
}

/** Lets the member choose a photo, and makes it the group's picture. Nothing when they chose none. */
export async function changeGroupPicture(roomId: string, quality?: number): Promise<RoomDetail | undefined> {
  const [photo] = (await pickers.pickFromLibrary({ kind: 'photo', quality })) ?? [];
  if (!photo) return undefined;
  const avatar = await uploadGroupFile({
    type: photo.mimeType,
    path: photo.uri,
    mediaType: 'image',
    fileName: String(Date.now()),
  });
  if (!avatar) throw new Error('The upload gave no address');
  return updateGroup(roomId, { avatar });
}

/** Whether the member still looks at the group, or at the chats, which have to drop it. */
function isAtGroup(roomId: string): boolean {
  const open = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  const { roomId: shownId, idRoom } = readRecord(open?.params);
  return open?.name === screens.nfts || [shownId, idRoom].some((id) => readId(id) === roomId);
}

/** The owner can only leave by deleting the group for everybody. */
export async function leaveGroup(roomId: string, isOwner: boolean): Promise<void> {
  await removeRoom(roomId, !isOwner);
  if (isAtGroup(roomId)) navigate(screens.nfts, { idGroup: roomId });
}

export async function setGroupAdmin(room: RoomDetail, userId: string, isAdmin: boolean): Promise<void> {
  await roomChoices.admin.choose(`${room.id}/${userId}`, isAdmin);
  const others = roomChanges.latest(room).adminIds.filter((id) => id !== userId);
  roomChanges.note(room.id, { adminIds: isAdmin ? [...others, userId] : others });
}
