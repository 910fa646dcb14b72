import { difference, sum } from 'es-toolkit';

import type { PushPayload } from '@/core/push/PushPayload';
import { createAccountStore } from '@/lib/createAccountStore';
import { createEmitter, type Unsubscribe } from '@/lib/createEmitter';
import { useStore } from '@/lib/useStore';
import { localNotifications } from '@/platform/localNotifications';
import { PUSH_NOTIFICATION_ID } from '@/platform/localNotifications/LocalNotifications';

import type { ChatRoomSummary } from './ChatRoomSummary';

type CountedRoom = Pick<ChatRoomSummary, 'id' | 'unseenCount'>;

const CHAT_PUSH_TYPE = '8';
/** How the tag of a push's notification begins when it is of a chat. The room's id follows. */
export const CHAT_TAG = 'chat_';

const openRooms = createAccountStore(() => new Set<string>());
const unreadCounts = createAccountStore<ReadonlyMap<string, number>>(() => new Map());
/** The rooms that each list reported last. */
const listedIds = createAccountStore(() => new Map<string, readonly string[]>());
const reads = createEmitter<string>();
const silentReads = createEmitter();

export function setRoomOpen(roomId: string, open: boolean): void {
  if (open) openRooms.get().add(roomId);
  else openRooms.get().delete(roomId);
}

export const isRoomOpen = (roomId: string) => openRooms.get().has(roomId);

/** A room that is on screen has nothing unread, whatever the server last counted. */
export function withOpenRoomsRead<Room extends CountedRoom>(rooms: readonly Room[]): Room[] {
  return rooms.map((room) => (room.unseenCount && isRoomOpen(room.id) ? { ...room, unseenCount: 0 } : room));
}

/** `list` names the list that holds them. What has gone from it was archived or deleted, perhaps on another phone. */
export function reportUnread(rooms: readonly CountedRoom[], list = ''): void {
  const ids = rooms.map(({ id }) => id);
  const gone = list ? difference(listedIds.get().get(list) ?? [], ids) : [];
  if (list) listedIds.get().set(list, ids);
  const counts = unreadCounts.get();
  const changes = withOpenRoomsRead([...rooms, ...gone.map((id) => ({ id, unseenCount: 0 }))])
    .filter(({ id, unseenCount }) => unseenCount !== (counts.get(id) ?? 0))
    .map(({ id, unseenCount }) => [id, unseenCount] as const);
  if (changes.length > 0) unreadCounts.set(new Map([...counts, ...changes]));
}

/** For a room that was deleted or left, which no list will report again. */
export const dropUnread = (roomId: string) => reportUnread([{ id: roomId, unseenCount: 0 }]);

/** Clears a room's count and its notifications, and answers the count that it had. */
export function markRoomRead(roomId: string): number {
  const count = unreadCounts.get().get(roomId) ?? 0;
  dropUnread(roomId);
  reads.emit(roomId);
  void clearChatNotifications(roomId);
  return count;
}

export const onRoomRead: (listener: (roomId: string) => void) => Unsubscribe = reads.subscribe;

/** The server has heard that a room was read, and no socket is there to tell the lists, which may have asked before. */
export const noteSilentRead = () => silentReads.emit();
export const onSilentRead = silentReads.subscribe;

/** How much is unread in every room but this one. */
export function useUnreadOthers(roomId: string): number {
  return useStore(unreadCounts, (counts) => sum([...counts.values()]) - (counts.get(roomId) ?? 0));
}

export function chatRoomOfPush({ type, link }: PushPayload): string | null {
  return (type === CHAT_PUSH_TYPE && link?.split('/')[1]) || null;
}

/** Never rejects: a notification that stays in the tray does no harm. */
export async function clearChatNotifications(roomId: string): Promise<void> {
  const roomTag = `${CHAT_TAG}${roomId}`;
  const shown = await localNotifications.listShown().catch(() => []);
  const ofRoom = shown.filter(({ data, tag }) => tag === roomTag || chatRoomOfPush(data) === roomId);
  await Promise.allSettled(
    [...ofRoom, { id: PUSH_NOTIFICATION_ID, tag: roomTag }].map(({ id, tag }) =>
      localNotifications.cancel(id, tag),
    ),
  );
}
