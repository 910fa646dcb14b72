import { quietly } from '@/core/storage/quietStorage';
import { LIVE_NOTIFICATION } from '@/maps/liveLocation/liveService';
import { localNotifications } from '@/platform/localNotifications';

// The inbox answers no chat message and no call, and a shared position is stopped by its notification.
const KEPT_TYPES = new Set(['8', 'CALL', LIVE_NOTIFICATION]);

export const clearBadge = () => void quietly('clearing the badge', () => localNotifications.setBadgeCount(0));

/** Takes what the inbox lists out of the phone's tray. Never rejects. */
export async function clearShownNotifications() {
  const shown = (await quietly('listing notifications', () => localNotifications.listShown())) ?? [];
  await Promise.allSettled(
    shown
      .filter(({ id, data }) => id && Object.keys(data).length > 0 && !KEPT_TYPES.has(String(data.type)))
      .map(({ id, tag }) => localNotifications.cancel(id, tag)),
  );
}
