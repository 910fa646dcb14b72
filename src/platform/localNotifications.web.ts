import { notificationTray } from './browser/notificationTray';
import type { LocalNotifications } from './localNotifications/LocalNotifications';
import { randomUuid } from './random';

export const localNotifications: LocalNotifications = {
  // The tray of a page has no sound.
  canRing: async () => false,
  async createChannel() {},
  async show({ id = randomUuid(), data = {}, ...notification }) {
    // A page runs on by itself, and such a notification never pops up.
    if (!notification.keepsOn) notificationTray.add({ ...notification, id, data });
    return id;
  },
  listShown: async () => notificationTray.list(),
  cancel: async (id) => notificationTray.remove(id),
  cancelAll: async () => notificationTray.clear(),
  async setBadgeCount(count) {
    if ('setAppBadge' in navigator) await navigator.setAppBadge(count);
  },
  onEvent: notificationTray.onEvent,
  // The tray is part of the page, so the app is in front whenever it is touched.
  setBackgroundHandler() {},
  initialEvent: async () => null,
};
