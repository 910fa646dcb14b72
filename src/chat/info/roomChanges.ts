import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { fetchRoomDetail } from '@/chat/room/history/historyApi';
import type { RoomDetail } from '@/chat/room/history/RoomDetail';
import { createRecordChanges } from '@/lib/createRecordChanges';
import { useChanged } from '@/lib/useChanged';
import { useLoad, withFields } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

/** What the member did to a chat, for all the screens around it. */
export const roomChanges = createRecordChanges<RoomDetail>();

export async function fetchRoom(roomId: string): Promise<RoomDetail> {
  const room = await fetchRoomDetail(roomId);
  if (!room) throw new Error('The answer holds no room');
  return room;
}

/** What a list knows of a chat, for as long as its detail is on the way. */
function fromSummary({ avatarUrl, otherUser, ...room }: ChatRoomSummary): RoomDetail {
  return {
    ...room,
    avatar: avatarUrl,
    isSaved: room.isSaved === true,
    isMuted: room.isMuted === true,
    userList: otherUser ? [otherUser] : [],
    ephemeralSeconds: 0,
    blockedByMe: false,
    blockedMe: false,
  };
}

/** A chat's detail, read again at each return to the screen. `given` is drawn until it has come. */
export function useRoomDetail(roomId: string, given?: RoomDetail | ChatRoomSummary) {
  const loaded = useLoad(['room', roomId], () => fetchRoom(roomId), roomChanges);
  useOnReturn(useIsWatched(), loaded.reload);
  const first = useChanged(roomChanges, given && ('userList' in given ? given : fromSummary(given)));
  // A list does not know the settings, so they are drawn once they have come.
  const isWhole = loaded.data !== undefined || (given !== undefined && 'userList' in given);
  return withFields(loaded, { data: loaded.data ?? first, isWhole });
}
