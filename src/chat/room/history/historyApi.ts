import { type ChatMessage, readChatMessage } from '@/chat/core/ChatMessage';
import { Chat } from '@/core/api/Chat';
import { requirePages } from '@/core/http/requirePages';
import { readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';

import { timeOf } from './messageList';
import { readRoomDetail } from './RoomDetail';

export const PAGE_SIZE = 40;
/** The pinned screen goes on from this page, so both must ask for the same size. */
const PINNED_PAGE_SIZE = 50;

export interface PinnedPage {
  list: ChatMessage[];
  pagination: { currentPage: number; firstPage: number; lastPage: number; limit: number; total: number };
}

export async function fetchMessagePage(roomId: string, page: number) {
  const { list, pagination, peerSeenAt } = readRecord(
    unwrapData(await Chat.GetMessageRoom(roomId, page, PAGE_SIZE)),
  );
  // Read as empty, it would wipe the messages on screen and their cache.
  if (!Array.isArray(list)) throw new Error('The answer holds no messages');
  const { lastPage, total } = readRecord(pagination);
  return {
    list: readList(list, readChatMessage),
    lastPage: readNumber(lastPage),
    total: readNumber(total),
    peerSeenAt: readText(peerSeenAt),
  };
}

/** The newest message that fits. It looks as far back as `since`, else through the whole chat. */
export async function findMessage(
  roomId: string,
  fits: (message: ChatMessage) => boolean,
  since = -Infinity,
): Promise<ChatMessage | undefined> {
  for (let page = 1, last = 1; page <= last; page++) {
    const { list, lastPage = 1 } = await fetchMessagePage(roomId, page);
    const found = list.find(fits);
    if (found || list.some((message) => timeOf(message) < since)) return found;
    last = lastPage;
  }
  return undefined;
}

export const fetchRoomDetail = async (roomId: string) =>
  readRoomDetail(unwrapData(await Chat.GetDetailRoom(roomId)));

export async function fetchOnlineAt(userId: string): Promise<string | undefined> {
  return readList(unwrapData(await Chat.GetUserOnline(userId)), (entry) =>
    readText(readRecord(entry).onlineAt),
  )[0];
}

/** All that are pinned, for whoever concludes something from a message that is not there. */
export const requirePinned = (roomId: string) =>
  requirePages((page) => Chat.GetPinnedMessageRoom(roomId, page, PINNED_PAGE_SIZE), readChatMessage);

export async function fetchPinnedPage(roomId: string, page = 1): Promise<PinnedPage> {
  const sent = readRecord(unwrapData(await Chat.GetPinnedMessageRoom(roomId, page, PINNED_PAGE_SIZE)));
  const { lastPage, total } = readRecord(sent.pagination);
  return {
    list: readList(sent.list, readChatMessage),
    pagination: {
      currentPage: page,
      firstPage: 1,
      lastPage: readNumber(lastPage) ?? page,
      limit: PINNED_PAGE_SIZE,
      total: readNumber(total) ?? 0,
    },
  };
}
