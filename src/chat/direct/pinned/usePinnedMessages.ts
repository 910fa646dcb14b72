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
  const [total, setTotal] = useState(firstPage?.pagination.total ?? 0);
  const [hasUnpinned, setHasUnpinned] = useState(false);
  const given = useRef(firstPage);
  const isShown = ({ deleteType, senderId }: ChatMessage) =>
    deleteType !== DeteleMessageTypeEnum.ME || senderId !== meId;

  const pinned = usePagedList([roomId], async (page) => {
    const { list, pagination } = (page === 1 && given.current) || (await fetchPinnedPage(roomId, page));
    // Whoever asks again wants to know how it is by now.
    given.current = undefined;
    // Unpinning moves the later pins up, some of them onto the page that was read last.
    const movedUp = hasUnpinned && page > 1 ? (await fetchPinnedPage(roomId, page - 1)).list : [];
    setTotal(pagination.total);
    return {
      items: page === 1 ? list : [...movedUp, ...list].filter(isShown),
      hasMore: page < pagination.lastPage,
    };
  });

  useSocketEvent(DELETE_MESSAGE, (payload) => {
    const deleted = messageOfEvent(payload);
    if (deleted?.conversationId !== roomId) return;
    const { id, deleteType, deleteForUserIds } = deleted;
    pinned.update(id, (message) => ({ ...message, deleteType, deleteForUserIds }));
  });

  function remove(id: string) {
    pinned.remove(id);
    setHasUnpinned(true);
    setTotal((count) => count - 1);
  }

  return { ...pinned, total, remove };
}
