import { writesToStore } from '@/chat/core/writesToStore';
import { readUser, type User } from '@/core/user/User';
import { isRecord, readId, readList, readNumber, readRecord, readText } from '@/lib/read';

export interface RoomDetail {
  id: string;
  /** Of a group, or of the store in a store chat. So are `avatar` and `ownerId`. */
  name?: string;
  avatar?: string;
  ownerId?: string;
  /** The owner is an admin without being named here. */
  adminIds: string[];
  description?: string;
  storeId?: string;
  isSaved: boolean;
  isMuted: boolean;
  userList: User[];
  /** 0 when messages stay. */
  ephemeralSeconds: number;
  wallpaper?: string;
  blockedByMe: boolean;
  blockedMe: boolean;
}

/** A member may come as a bare id. */
const readMember = (value: unknown) => readUser(isRecord(value) ? value : { id: value });

export function readRoomDetail(value: unknown): RoomDetail | undefined {
  const sent = readRecord(value);
  const id = readId(sent.id);
  if (!id) return undefined;
  return {
    id,
    name: readText(sent.name),
    avatar: readText(sent.avatar),
    ownerId: readId(sent.ownerId),
    adminIds: readList(sent.adminIds, readId),
    // Never missing, so that one that was cleared elsewhere goes here too.
    description: readText(sent.description) ?? '',
    storeId: readId(sent.storeId),
    isSaved: sent.isSaved === true,
    isMuted: sent.isMuted === true,
    userList: readList(sent.userList, readMember),
    ephemeralSeconds: readNumber(sent.ephemeralSeconds) ?? 0,
    wallpaper: readText(sent.wallpaper),
    blockedByMe: sent.blockedByMe === true,
    blockedMe: sent.blockedMe === true,
  };
}

export const peerOf = (detail: RoomDetail | undefined, meId: string) =>
  detail?.userList.find(({ id }) => id !== meId);

/** The store of a shop chat. Its owner sees the buyer instead. */
export const othersStoreOf = (detail: RoomDetail | undefined, meId: string) =>
  detail?.ownerId === meId ? undefined : detail?.storeId;

/** The other side of a shop chat may be the buyer, for its owner and whoever works there. */
export const mayMeetBuyer = (detail: RoomDetail | undefined, meId: string) =>
  detail?.storeId !== undefined && !writesToStore(meId, detail.ownerId, peerOf(detail, meId)?.id);

/** Those who work in a store have colleagues in its chats, whose words would pass for the buyer's. */
export const hasColleagues = (detail: RoomDetail | undefined, meId: string) =>
  mayMeetBuyer(detail, meId) && (detail?.userList.length ?? 0) > 2;

/** The owner is one too. */
export const isRoomAdmin = (
  { ownerId, adminIds }: Pick<RoomDetail, 'ownerId' | 'adminIds'>,
  userId: string,
) => ownerId === userId || adminIds.includes(userId);
