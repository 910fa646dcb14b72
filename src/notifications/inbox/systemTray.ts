import { CHAT_TAG } from '@/chat/core/readState';
import { quietly } from '@/core/storage/quietStorage';
import { LIVE_NOTIFICATION } from '@/maps/liveLocation/liveService';
import { localNotifications } from '@/platform/localNotifications';
import {
  PUSH_NOTIFICATION_ID,
  type ShownNotification,
} from '@/platform/localNotifications/LocalNotifications';

// The inbox answers no chat message and no call, and a shared position is stopped by its notification.
const KEPT_TYPES = new Set(['8', 'CALL', LIVE_NOTIFICATION]);

/** What the system drew for a push tells by its tag alone whether it is a chat message. */
function isListed({ id, tag, data }: ShownNotification): boolean {
  if (id === PUSH_NOTIFICATION_ID) return !tag?.startsWith(CHAT_TAG);
  return Object.keys(data).length > 0 && !KEPT_TYPES.has(String(data.type));
}

export const clearBadge = () => void quietly('clearing the badge', () => localNotifications.setBadgeCount(0));

/** Takes what the inbox lists out of the phone's tray. Never rejects. */
export async function clearShownNotifications() {
  const shown = (await quietly('listing notifications', () => localNotifications.listShown())) ?? [];
  await Promise.allSettled(shown.filter(isListed).map(({ id, tag }) => localNotifications.cancel(id, tag)));
}
