import type { PushPayload } from '@/core/push/PushPayload';
import { readRecord } from '@/lib/read';
import { navigationRef } from '@/navigation/navigationRef';

/** @provisional The room that a chat push is about. */
export function chatRoomOfPush({ type, link }: PushPayload): string | null {
  return (type === '8' && link?.split('/')[1]) || null;
}

/** @provisional Whether the room is on screen. */
export function isRoomOpen(roomId: string): boolean {
  return navigationRef.isReady() && readRecord(navigationRef.getCurrentRoute()?.params).idRoom === roomId;
}

/** @provisional Clears a room's unread count and its notifications. */
export function markRoomRead(_roomId: string): void {}
