import notifee, {
  AuthorizationStatus,
  EventType,
  type Event,
  type Notification,
} from 'react-native-notify-kit';

import { createEmitter } from '@/lib/createEmitter';

import type {
  LocalNotifications,
  NotificationEvent,
  ShownNotification,
} from './localNotifications/LocalNotifications';
import { makeRoom } from './localNotifications/makeRoom';
import { toAndroidChannel, toAndroidNotification } from './localNotifications/toAndroidNotification';
import { textFields } from './textFields';

const EVENT_TYPES: Partial<Record<EventType, NotificationEvent['type']>> = {
  [EventType.PRESS]: 'press',
  [EventType.ACTION_PRESS]: 'action',
  [EventType.DISMISSED]: 'dismiss',
};

/** The notification of the service that keeps the app running, if any. */
let serviceId: string | undefined;

/** End the service's tasks. While one runs, the app's timers go on behind other apps. */
const endTasks = new Set<() => void>();

const backgroundPresses = createEmitter<NotificationEvent>();

function toShown({ id = '', data, android }: Notification): ShownNotification {
  return { id, tag: android?.tag, data: textFields(data) };
}

function toEvent({ type, detail: { notification, pressAction } }: Event): NotificationEvent | null {
  const eventType = EVENT_TYPES[type];
  return eventType && notification
    ? { type: eventType, actionId: pressAction?.id, notification: toShown(notification) }
    : null;
}

export const localNotifications: LocalNotifications = {
  async canRing() {
    const { authorizationStatus } = await notifee.getNotificationSettings();
    return authorizationStatus === AuthorizationStatus.AUTHORIZED;
  },
  async createChannel(channel) {
    await notifee.createChannel(toAndroidChannel(channel));
  },
  async show(notification) {
    // That of a service is always shown.
    if (!notification.keepsOn) await makeRoom();
    const earlier = serviceId;
    if (notification.keepsOn) serviceId = notification.id;
    try {
      return await notifee.displayNotification(toAndroidNotification(notification));
    } catch (error) {
      if (notification.keepsOn) serviceId = earlier;
      throw error;
    }
  },
  async listShown() {
    const shown = await notifee.getDisplayedNotifications();
    return shown.map(({ id, notification }) => toShown({ id, ...notification }));
  },
  async cancel(id, tag) {
    if (id === serviceId) {
      serviceId = undefined;
      await notifee.stopForegroundService();
      for (const endTask of endTasks) endTask();
      endTasks.clear();
    }
    await notifee.cancelNotification(id, tag);
  },
  cancelAll: () => notifee.cancelAllNotifications(),
  setBadgeCount: (count) => notifee.setBadgeCount(count),

  onEvent(listener) {
    function deliver(event: NotificationEvent) {
      // The kit keeps each tap as the one that started the app until it is read, even across a reload.
      if (event.type !== 'dismiss') notifee.getInitialNotification().catch(console.warn);
      listener(event);
    }

    const stopForeground = notifee.onForegroundEvent((nativeEvent) => {
      const event = toEvent(nativeEvent);
      if (event) deliver(event);
    });
    const stopBackground = backgroundPresses.subscribe(deliver);
    return () => {
      stopForeground();
      stopBackground();
    };
  },

  setBackgroundHandler(handler) {
    // The service has no work of its own. It only keeps what the app does running, until it is stopped.
    notifee.registerForegroundService(
      () =>
        new Promise((resolve) => {
          // The kit starts the task late, and the service may have ended by then.
          if (serviceId === undefined) resolve();
          else endTasks.add(resolve);
        }),
    );
    notifee.onBackgroundEvent(async (nativeEvent) => {
      const event = toEvent(nativeEvent);
      if (!event) return;
      // The kit reports a tap before the app has come to the front, so it counts as background.
      if (event.type === 'press') backgroundPresses.emit(event);
      await handler(event);
    });
  },

  async initialEvent() {
    const initial = await notifee.getInitialNotification();
    // Once the tap has been read, the kit answers the activity's old intent, which has no action.
    if (!initial?.pressAction) return null;
    const actionId = initial.pressAction.id;
    return {
      type: actionId === 'default' ? 'press' : 'action',
      actionId,
      notification: toShown(initial.notification),
    };
  },
};
