/*
 * Keeps the unseen count of groups fresh. It loads once, then again on a period, after a page
 * change, after a chat message and after a room is read, and each of these ends in the same
 * `reload`. The count is 0 until a first answer has come.
 */
import { useEffect } from 'react';

import { ConversationTypeEnum } from '@/chat/core/chatKinds';
import { onRoomRead } from '@/chat/core/readState';
import { fetchUnseenCount } from '@/chat/embed/roomsApi';
import { CHAT_MESSAGE } from '@/core/socket/socketEvents';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { usePolling } from '@/core/usePolling';
import { useLoad } from '@/lib/useLoad';

const AFTER_PAGE_CHANGE_MS = 1500;
const AFTER_MESSAGE_MS = 600;
const AFTER_READ_MS = 300;
const REFRESH_PERIOD_MS = 30_000;

/** The badge of the groups chip. After a failure it keeps its count. */
export function useGroupUnreadCount(currentPage: string): number {
  const unread = useLoad(['group-unread'], () => fetchUnseenCount(ConversationTypeEnum.GROUP));
  const { data, reload } = unread;
  usePolling(unread, REFRESH_PERIOD_MS);

  useEffect(() => {
    const timer = setTimeout(() => void reload(), AFTER_PAGE_CHANGE_MS);
    return () => clearTimeout(timer);
  }, [currentPage, reload]);

  useEffect(() => {
    // One timer for both, so that a burst of events makes one request.
    let timer: ReturnType<typeof setTimeout> | undefined;
    // Each event cancels the wait before it, so the latest one sets the delay: a message at 0 ms
    // and a read at 200 ms lead to a single reload at 500 ms.
    const reloadAfter = (delayMs: number) => () => {
      clearTimeout(timer);
      timer = setTimeout(() => void reload(), delayMs);
    };
    const stopMessages = SocketUtil.listen(CHAT_MESSAGE, reloadAfter(AFTER_MESSAGE_MS));
    const stopReads = onRoomRead(reloadAfter(AFTER_READ_MS));
    return () => {
      stopMessages();
      stopReads();
      clearTimeout(timer);
    };
  }, [reload]);

  return data ?? 0;
}
