import { xor } from 'es-toolkit';

import { uploadGroupFile } from '@/chat/core/chatUploads';
import { fetchRoom, roomChanges } from '@/chat/info/roomChanges';
import { removeRoom, roomChoices } from '@/chat/info/roomChoices';
import { readRoomDetail, type RoomDetail } from '@/chat/room/history/RoomDetail';
import { Chat } from '@/core/api/Chat';
import { answerOr } from '@/core/sending/answerOr';
import type { User } from '@/core/user/User';
import { createAccountStore } from '@/lib/createAccountStore';
import { createQueue } from '@/lib/createQueue';
import { readId, readRecord, unwrapData } from '@/lib/read';
import { navigate } from '@/navigation/navigate';
import { navigationRef } from '@/navigation/navigationRef';
import { screens } from '@/navigation/screens';
import { pickers } from '@/platform/pickers';

type Changes = { name?: string; description?: string } | { avatar: string };

// For each account, as a call that an account switch dropped never ends.
const changesOfMembers = createAccountStore(createQueue);

/** Changes the group. When no answer came, the group itself tells whether it has changed. */
const save = (roomId: string, changes: object, hasChanged: (group: RoomDetail) => boolean) =>
  answerOr(Chat.UpdateGroupChat(roomId, changes).then(unwrapData).then(readRoomDetail), async () => {
    const group = await fetchRoom(roomId);
    return hasChanged(group) ? group : undefined;
  });

/** Saves the changes, and answers the group as it is now. */
export async function updateGroup(roomId: string, changes: Changes): Promise<RoomDetail> {
  const group = await save(roomId, changes, (now) =>
    Object.entries(changes).every(([field, value]) => value === (now[field as keyof RoomDetail] ?? '')),
  );
  if (!group) throw new Error('The answer holds no group');
  const { name, description, avatar } = group;
  roomChanges.note(roomId, 'avatar' in changes ? { avatar } : { name, description });
  return group;
}

/**
 * Adds or removes members. The server takes the whole membership, so it is read just before, and one change waits for
 * the other: whoever joined or left meanwhile stays so.
 */
export const changeMembers = (roomId: string, change: (members: User[]) => User[]): Promise<void> =>
  changesOfMembers.get()(async () => {
    const newest = (await fetchRoom(roomId)).userList;
    // Nobody is left in a garbled answer, and sending that back would empty the group.
    if (newest.length === 0) throw new Error('The answer holds no members');
    const userList = change(newest);
    const userIds = userList.map(({ id }) => id);
    await save(
      roomId,
      { userIds },
      (now) =>
        xor(
          userIds,
          now.userList.map(({ id }) => id),
        ).length === 0,
    );
    // Not the answer's list, which may hold bare ids.
    roomChanges.note(roomId, { userList });
  });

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
