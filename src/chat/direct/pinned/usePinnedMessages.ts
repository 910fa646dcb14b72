/*
 * Pages through a room's pinned messages and keeps the total beside them. A first page that was
 * passed in serves the first load and is then dropped, so a reload asks the server.
 */
import { useRef, useState } from 'react';

import { DeteleMessageTypeEnum } from '@/chat/core/chatKinds';
import { type ChatMessage, messageOfEvent } from '@/chat/core/ChatMessage';
import { fetchPinnedPage, type PinnedPage } from '@/chat/room/history/historyApi';
import { DELETE_MESSAGE } from '@/core/socket/socketEvents';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePagedList } from '@/lib/usePagedList';

/** Goes on from the page that the room holds already, and follows deletions. */
export function usePinnedMessages(roomId: string, firstPage?: PinnedPage) {
  const meId = useCurrentUser()?.id;
  const [total, setTotal] = useState(firstPage?.pagination.total);
  const given = useRef(firstPage);
  const isShown = ({ deleteType, senderId }: ChatMessage) =>
    deleteType !== DeteleMessageTypeEnum.ME || senderId !== meId;

  const pinned = usePagedList([roomId], async (page) => {
    const { list, pagination } = (page === 1 && given.current) || (await fetchPinnedPage(roomId, page));
    // Whoever asks again wants to know how it is by now.
    given.current = undefined;
    setTotal(pagination.total);
    // With a lastPage of 3, page 2 gives hasMore true and page 3 gives false.
    return {
      items: page === 1 ? list : list.filter(isShown),
      hasMore: page < pagination.lastPage,
    };
  });

  useSocketEvent(DELETE_MESSAGE, (payload) => {
    const deleted = messageOfEvent(payload);
    if (deleted?.conversationId !== roomId) return;
    const { id, deleteType, deleteForUserIds } = deleted;
    // A deleted message keeps its place and only takes on the new deletion fields, so the total
    // stays as it is.
    pinned.update(id, (message) => ({ ...message, deleteType, deleteForUserIds }));
  });

  function remove(id: string) {
    pinned.remove(id);
    // An unknown total stays undefined and 0 stays 0, so the count never turns into NaN or drops
    // below zero here.
    setTotal((count) => count && count - 1);
  }

  return { ...pinned, total, remove };
}
