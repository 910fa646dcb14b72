import { COLLECTION } from '@/chat/core/chatKinds';
import { documents } from '@/platform/documents';

import { archivePath, roomPath } from './chatPaths';
import { holdsId } from './idLists';
import type { GroupMessageDoc } from './messageDocs';
import { readRoom } from './RoomDoc';
import { updateIfPresent } from './updateIfPresent';

export async function fetchRoom(roomId: string) {
  const room = await documents.get(roomPath(roomId));
  return room ? readRoom(room) : undefined;
}

export const addMessage = (message: GroupMessageDoc) => documents.add(COLLECTION.MESSAGES, message);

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
