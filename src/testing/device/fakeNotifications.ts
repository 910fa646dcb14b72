import type { AndroidChannel, Notification } from 'react-native-notify-kit';

import { createEmitter } from '@/lib/createEmitter';

const EventType = { DISMISSED: 0, PRESS: 1, ACTION_PRESS: 2 };

const events = createEmitter<unknown>();
let backgroundHandler: ((event: unknown) => Promise<void>) | undefined;
let nextId = 1;

function pressEvent(notification: Notification | undefined, id: string) {
  return {
    type: id === 'default' ? EventType.PRESS : EventType.ACTION_PRESS,
    detail: { notification, pressAction: { id } },
  };
}

const initialState = () => ({
  channels: [] as AndroidChannel[],
  /** Oldest first. */
  shown: [] as Notification[],
  badgeCount: 0,
  /** The notification whose tap started the app. Reading it clears it. */
  initial: null as Notification | null,
});

const controls = {
  ...initialState(),
  /** Taps the newest notification, or one of its actions. */
  press: (actionId = 'default') => events.emit(pressEvent(controls.shown.at(-1), actionId)),
  pressInBackground: async (actionId = 'default') =>
    backgroundHandler?.(pressEvent(controls.shown.at(-1), actionId)),
};

function cancel(id: string) {
  controls.shown = controls.shown.filter((notification) => notification.id !== id);
}

export const fakeNotifications = {
  controls,
  reset: () => void Object.assign(controls, initialState()),
  modules: {
    'react-native-notify-kit': {
      __esModule: true,
      EventType,
      AndroidImportance: { LOW: 2, HIGH: 4 },
      AndroidCategory: { CALL: 'call' },
      AndroidForegroundServiceType: {
        FOREGROUND_SERVICE_TYPE_CAMERA: 64,
        FOREGROUND_SERVICE_TYPE_MICROPHONE: 128,
      },
      default: {
        createChannel: async (channel: AndroidChannel) => void controls.channels.push(channel),
        async displayNotification({ id = `notification-${nextId++}`, ...notification }: Notification) {
          cancel(id);
          controls.shown.push({ ...notification, id });
          return id;
        },
        getDisplayedNotifications: async () =>
          controls.shown.map((notification) => ({ id: notification.id, notification })),
        cancelNotification: async (id: string) => cancel(id),
        cancelAllNotifications: async () => void (controls.shown = []),
        registerForegroundService() {},
        stopForegroundService: async () => {
          controls.shown = controls.shown.filter(({ android }) => !android?.asForegroundService);
        },
        setBadgeCount: async (count: number) => void (controls.badgeCount = count),
        onForegroundEvent: events.subscribe,
        onBackgroundEvent: (handler: typeof backgroundHandler) => void (backgroundHandler = handler),
        async getInitialNotification() {
          const { initial } = controls;
          controls.initial = null;
          return initial && pressEvent(initial, 'default').detail;
        },
      },
    },
  },
};
