import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { ChatTab } from '@/chat/core/chatKinds';
import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { chatRoomOfPush, onSilentRead, reportUnread, withOpenRoomsRead } from '@/chat/core/readState';
import { fetchPinnedRooms, fetchRooms, type RoomFilter } from '@/chat/embed/roomsApi';
import { onForegroundPush } from '@/core/push/foregroundPushes';
import type { PushPayload } from '@/core/push/PushPayload';
import {
  CHAT_MESSAGE,
  CONVERSATION_DELETED,
  DELETE_MESSAGE,
  SOCKET_CONNECT,
  UPDATE_MESSAGE,
} from '@/core/socket/socketEvents';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { getUnseenCountChat } from '@/core/store/unseenChat';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { createFollowUp } from '@/lib/createFollowUp';
import type { Page } from '@/lib/createPager';
import { useInterval } from '@/lib/useInterval';
import { useOnReturn } from '@/lib/useOnReturn';
import { type PagedSource, usePagedList } from '@/lib/usePagedList';
import { useIsWatched } from '@/navigation/useIsWatched';

import { useArchivings, useConversationDeletedSync, usePresenceSync, useRoomReadReset } from './roomListSync';

const FIRST_LIMIT = 50;
const LIMIT_STEP = 20;
const RETRY_MS = 10_000;

const FILTERS: Record<ChatTab, RoomFilter> = {
  MESSAGE: { isArchived: false, type: 'PRIVATE' },
  ZIBBO: { isArchived: false, type: 'ZIBBO' },
  GROUP: { isArchived: false, type: 'GROUP' },
  ARCHIVE: { isArchived: true },
};

async function fetchRoomLists(filter: RoomFilter, wanted: number): Promise<Page<ChatRoomSummary>> {
  const [pinned, { list, limit, total }] = await Promise.all([
    fetchPinnedRooms(filter),
    fetchRooms(filter, wanted),
  ]);
  return { items: withOpenRoomsRead([...pinned, ...list]), hasMore: limit < total, total, isWhole: true };
}

/**
 * A tab's rooms, pinned ones first. It loads when first shown, and from then on follows the socket.
 * With `needsAll`, for a search or a folder, the rest comes in one request.
 */
export function useRoomList(
  tab: ChatTab,
  isCurrent: boolean,
  needsAll = false,
): PagedSource<ChatRoomSummary> {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [wasShown, setWasShown] = useState(isCurrent);
  if (isCurrent && !wasShown) setWasShown(true);

  const total = useRef(0);
  const rooms = usePagedList(wasShown ? ['rooms', tab] : null, async (page) => {
    void dispatch(getUnseenCountChat());
    // Rooms change places as messages come, so the list grows by asking for a longer first page.
    const limit = FIRST_LIMIT + (page - 1) * LIMIT_STEP;
    const answer = await fetchRoomLists(FILTERS[tab], needsAll ? Math.max(limit, total.current) : limit);
    total.current = answer.total ?? 0;
    return answer;
  });
  const reload = () => void rooms.reload();
  const [followUp] = useState(createFollowUp);
  const hearNews = () => void followUp(rooms.reload);

  useOnReturn(isCurrent && isFocused, reload);
  useSocketEvent(CHAT_MESSAGE, hearNews);
  useSocketEvent(UPDATE_MESSAGE, hearNews);
  useSocketEvent(DELETE_MESSAGE, hearNews);
  // Whatever was sent while the line was down has to be fetched.
  useSocketEvent(SOCKET_CONNECT, reload);
  // Some networks let no socket through.
  const hear = useEffectEvent((push: PushPayload) => {
    if (chatRoomOfPush(push)) hearNews();
  });
  useEffect(() => onForegroundPush((push) => hear(push)), []);
  const hearRead = useEffectEvent(hearNews);
  useEffect(() => onSilentRead(() => hearRead()), []);
  const isBehind = rooms.status === 'ready' && rooms.error !== undefined && !rooms.moreFailed;
  useInterval(reload, useIsWatched() && isCurrent && isBehind ? RETRY_MS : null);
  useArchivings(rooms, FILTERS[tab]);
  useRoomReadReset(rooms);
  useConversationDeletedSync(rooms);
  // The row is taken out of an answer that is on its way, too, even one that knows of a message since. So it is always asked anew.
  useSocketEvent(CONVERSATION_DELETED, () => void followUp(() => rooms.reload()));
  usePresenceSync(rooms);

  const isKnown = rooms.askedAt !== undefined;
  useEffect(() => {
    if (tab !== ChatTab.ARCHIVE && isKnown) reportUnread(rooms.items, tab);
  }, [tab, rooms.items, isKnown]);

  return { ...rooms, refresh: rooms.reload };
}
