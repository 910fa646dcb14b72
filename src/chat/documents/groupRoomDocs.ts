import { COLLECTION } from '@/chat/core/chatKinds';
import { useLive } from '@/lib/useLive';
import { documents } from '@/platform/documents';

import { archivePath, roomPath } from './chatPaths';
import { getFollowed } from './followed';
import { holdsId } from './idLists';
import type { GroupMessageDoc } from './messageDocs';
import { readRoom, type RoomDoc } from './RoomDoc';
import { updateIfPresent } from './updateIfPresent';

export async function fetchRoom(roomId: string) {
  const room = await documents.get(roomPath(roomId));
  return room ? readRoom(room) : undefined;
}

export const addMessage = (message: GroupMessageDoc) => documents.add(COLLECTION.MESSAGES, message);

/** Where a room is kept: its document, if there is one, and the member's archive copy of it. */
export async function placesOf(roomId: string, userId: string): Promise<string[]> {
  const room = await getFollowed(roomPath(roomId));
  if (!room) return [];
  const copy = archivePath(userId, roomId);
  const hasCopy = holdsId(room.data.archiveIds, userId) && (await getFollowed(copy)) !== null;
  return hasCopy ? [roomPath(roomId), copy] : [roomPath(roomId)];
}

/** Changes a room, and the acting member's archive copy of it. Tells whether the room exists. */
export async function changeRoom(
  roomId: string,
  actorId: string,
  fields: Parameters<typeof updateIfPresent>[1],
) {
  const room = await updateIfPresent(roomPath(roomId), fields);
  if (holdsId(room?.archiveIds, actorId)) await updateIfPresent(archivePath(actorId, roomId), fields);
  return room !== undefined;
}

/** @public A group's live document, for a screen that follows one. A document that goes leaves the last value. */
export function useRoomInfo(roomId: string): { room: RoomDoc | null } {
  const { data } = useLive<RoomDoc>(roomId ? [roomId] : null, (onData, onError) =>
    documents.watch(
      roomPath(roomId),
      (document) => {
        const room = document && readRoom(document);
        if (room) onData(room);
      },
      onError,
    ),
  );
  return { room: data ?? null };
}
