import { type MessageSender, readMessageSender } from '@/chat/core/ChatMessage';
import { readId, readList, readNumber, readRecord, readText } from '@/lib/read';

export interface RoomDetail {
  id: string;
  /** Of a group, or of the store in a store chat. So are `avatar` and `ownerId`. */
  name?: string;
  avatar?: string;
  ownerId?: string;
  storeId?: string;
  isSaved: boolean;
  userList: MessageSender[];
  ephemeralSeconds?: number;
  wallpaper?: string;
  blockedByMe: boolean;
  blockedMe: boolean;
}

export function readRoomDetail(value: unknown): RoomDetail | undefined {
  const sent = readRecord(value);
  const id = readId(sent.id);
  if (!id) return undefined;
  return {
    id,
    name: readText(sent.name),
    avatar: readText(sent.avatar),
    ownerId: readId(sent.ownerId),
    storeId: readId(sent.storeId),
    isSaved: sent.isSaved === true,
    userList: readList(sent.userList, readMessageSender),
    ephemeralSeconds: readNumber(sent.ephemeralSeconds),
    wallpaper: readText(sent.wallpaper),
    blockedByMe: sent.blockedByMe === true,
    blockedMe: sent.blockedMe === true,
  };
}

export const peerOf = (detail: RoomDetail | undefined, meId: string) =>
  detail?.userList.find(({ id }) => id !== meId);

/** The store that the member writes to. Its owner sees the buyer instead. */
export const othersStoreOf = (detail: RoomDetail | undefined, meId: string) =>
  detail?.ownerId === meId ? undefined : detail?.storeId;
