/*
 * Keeps a loaded room list in step with news that needs no new request. Archivings come from
 * roomActions through an emitter, reads come from the read state, and deletions and presence come
 * over the socket. Each hook takes the paged list and changes it in place through setItems, update
 * or remove.
 */
import { useEffect, useEffectEvent } from 'react';

import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { dropUnread, onRoomRead } from '@/chat/core/readState';
import type { RoomFilter } from '@/chat/embed/roomsApi';
import { deletedRoomId } from '@/core/socket/deletedRoomId';
import { CONVERSATION_DELETED, USER_ONLINE } from '@/core/socket/socketEvents';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { createEmitter } from '@/lib/createEmitter';
import { readId, readRecord, readText } from '@/lib/read';
import type { PagedSource } from '@/lib/usePagedList';

import { withPin } from './roomRules';

type Rooms = PagedSource<ChatRoomSummary>;

/** A chat that went to the archive, or came back from it. */
export const archivings = createEmitter<{ room: ChatRoomSummary; isArchived: boolean }>();

export function useArchivings({ status, setItems }: Rooms, filter: RoomFilter) {
  const takeIn = useEffectEvent((room: ChatRoomSummary) => {
    // Putting the room in front before withPin also settles duplicates: an older copy of the same
    // id is dropped. An unpinned room 5 taken into pinned 1 and unpinned 2 gives 1, 5, 2.
    if (status !== 'idle') setItems((rooms) => withPin([room, ...rooms], room.id, room.isPinned));
  });
  useEffect(
    () =>
      archivings.subscribe(({ room, isArchived }) => {
        // The archive's filter has no type, so the room's type is compared with itself and any
        // type fits.
        if (isArchived === filter.isArchived && room.type === (filter.type ?? room.type)) takeIn(room);
      }),
    [filter],
  );
}

export function useRoomReadReset({ update }: Rooms) {
  // Also where nothing is unread yet: a list that was asked for before may still say so.
  const reset = useEffectEvent((roomId: string) =>
    update(roomId, (room) => (room.unseenCount > 0 ? { ...room, unseenCount: 0 } : room)),
  );
  // One subscription serves the whole life of the list, as reset is an effect event and sees the
  // latest update.
  useEffect(() => onRoomRead((roomId) => reset(roomId)), []);
}

export function useConversationDeletedSync({ remove }: Rooms) {
  useSocketEvent(CONVERSATION_DELETED, (payload) => {
    const roomId = deletedRoomId(payload);
    // A payload without a readable room id changes nothing.
    if (!roomId) return;
    dropUnread(roomId);
    remove(roomId);
  });
}

export function usePresenceSync({ items, update }: Rooms) {
  useSocketEvent(USER_ONLINE, (payload) => {
    const { userId, onlineAt } = readRecord(payload);
    // The loop does not stop at the first match, because the same person may be the other user in
    // several rooms, such as shop chats.
    for (const { id, otherUser } of items) {
      if (otherUser && otherUser.id === readId(userId))
        update(id, (room) => ({ ...room, otherUser: { ...otherUser, onlineAt: readText(onlineAt) } }));
    }
  });
}
