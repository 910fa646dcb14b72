import type { ConversationTypeEnum } from '@/chat/core/chatKinds';
import { type ChatRoomSummary, readChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { Chat } from '@/core/api/Chat';
import { requirePages } from '@/core/http/requirePages';
import { readList, readNumber, readRecord, unwrapData } from '@/lib/read';

export interface RoomFilter {
  isArchived: boolean;
  /** Every kind when absent. */
  type?: ConversationTypeEnum;
}

const roomsOf = (answer: unknown, read = readList) =>
  read(readRecord(unwrapData(answer)).list, readChatRoomSummary);

/** The `limit` most recent rooms, pinned ones among them. Whoever concludes something from one that is missing gives `requireList`. */
export async function fetchRooms({ isArchived, type }: RoomFilter, limit: number, read = readList) {
  const answer = await Chat.GetChatRoomList(isArchived, type, 1, limit);
  const pagination = readRecord(readRecord(unwrapData(answer)).pagination);
  return {
    list: roomsOf(answer, read),
    limit: readNumber(pagination.limit) ?? limit,
    total: readNumber(pagination.total) ?? 0,
  };
}

export async function fetchPinnedRooms({ isArchived, type }: RoomFilter): Promise<ChatRoomSummary[]> {
  return roomsOf(await Chat.GetPinRoomList(isArchived, type));
}

const PAGE_SIZE = 1000;

/** All that are pinned, for whoever concludes something from a room that is not there. */
export const requirePinnedRooms = (isArchived: boolean) =>
  requirePages(() => Chat.GetPinRoomList(isArchived), readChatRoomSummary);

/** All of them, pinned or not. */
export async function requireRooms(isArchived: boolean): Promise<ChatRoomSummary[]> {
  const recent = requirePages(
    (page) => Chat.GetChatRoomList(isArchived, undefined, page, PAGE_SIZE),
    readChatRoomSummary,
  );
  return (await Promise.all([requirePinnedRooms(isArchived), recent])).flat();
}

/** Also the archived ones. */
export const requireEveryRoom = async () =>
  (await Promise.all([requireRooms(false), requireRooms(true)])).flat();

/** The private room with a member, made if there is none. Nothing when the answer holds no room. */
export async function fetchPrivateRoom(userId: string): Promise<ChatRoomSummary | undefined> {
  return readChatRoomSummary(unwrapData(await Chat.CreateChatSingle(userId)));
}

export async function fetchUnseenCount(type: ConversationTypeEnum): Promise<number> {
  return readNumber(readRecord(await Chat.GetUnseenCount(type)).data) ?? 0;
}
