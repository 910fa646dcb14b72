import { unescape } from 'es-toolkit';
import type { AndroidChannel, Notification } from 'react-native-notify-kit';

import { createEmitter } from '@/lib/createEmitter';

import { isInFront } from './fakeApp';
import { fakePermissions } from './fakePermissions';

const EventType = { DISMISSED: 0, PRESS: 1, ACTION_PRESS: 2 };

const events = createEmitter<unknown>();
let backgroundHandler: ((event: unknown) => Promise<void>) | undefined;
let runService: ((notification: Notification) => Promise<void>) | undefined;
let nextId = 1;

function pressEvent(notification: Notification | undefined, id: string) {
  return {
    type: id === 'default' ? EventType.PRESS : EventType.ACTION_PRESS,
    detail: { notification, pressAction: { id } },
  };
}

/** The kit takes all texts for HTML. */
const fromHtml = (text: string | undefined) =>
  text &&
  unescape(
    text
      .replaceAll(/\s+/g, ' ')
      .replaceAll('<br>', '\n')
      .replaceAll(/<[^>]*>/g, ''),
  );

/** The system drops what an app shows beyond them, except for that of a service. */
const MOST_SHOWN = 25;

const initialState = () => ({
  channels: [] as AndroidChannel[],
  /** As the member sees them, oldest first. */
  shown: [] as Notification[],
  badgeCount: 0,
  /** The tasks of services. While one runs, the app's timers do too. */
  tasks: 0,
  /** The notification whose tap started the app. Reading it clears it. */
  initial: null as Notification | null,
});

const controls = {
  ...initialState(),
  /** Taps the newest notification, or one of its actions. */
  press: (actionId = 'default') => events.emit(pressEvent(controls.shown.at(-1), actionId)),
  pressInBackground: async (actionId = 'default') =>
    backgroundHandler?.(pressEvent(controls.shown.at(-1), actionId)),
  /** Swipes the newest away. Since Android 14 that also works with most that are ongoing. */
  async dismiss() {
    const notification = controls.shown.pop();
    await backgroundHandler?.({ type: EventType.DISMISSED, detail: { notification } });
  },
  /** What the system draws for a push holds none of its data. */
  drawPush: (title: string, tag: string) => void controls.shown.push({ id: '0', title, android: { tag } }),
};

function cancel(id: string, tag?: string) {
  controls.shown = controls.shown.filter(
    (notification) => notification.id !== id || notification.android?.tag !== tag,
  );
}

/** The kit starts a task late, and also when its service has ended meanwhile. */
const startTask = (notification: Notification) =>
  setTimeout(() => {
    controls.tasks += 1;
    void runService?.(notification).then(() => void (controls.tasks -= 1));
  });

export const fakeNotifications = {
  controls,
  reset: () => void Object.assign(controls, initialState()),
  modules: {
    'react-native-notify-kit': {
      __esModule: true,
      EventType,
      AndroidImportance: { LOW: 2, DEFAULT: 3, HIGH: 4 },
      AuthorizationStatus: { DENIED: 0, AUTHORIZED: 1 },
      AndroidCategory: { CALL: 'call' },
      AndroidForegroundServiceType: {
        FOREGROUND_SERVICE_TYPE_CAMERA: 64,
        FOREGROUND_SERVICE_TYPE_MICROPHONE: 128,
      },
      default: {
        getNotificationSettings: async () => ({
          authorizationStatus: Number(fakePermissions.controls.get('POST_NOTIFICATIONS') !== 'denied'),
        }),
        createChannel: async (channel: AndroidChannel) => void controls.channels.push(channel),
        async displayNotification({ id = `notification-${nextId++}`, ...notification }: Notification) {
          const isServing = controls.shown.some(({ android }) => android?.asForegroundService);
          if (notification.android?.asForegroundService) {
            if (!isInFront()) throw new Error('ForegroundServiceStartNotAllowedException');
            if (!isServing) startTask({ id, ...notification });
          }
          cancel(id, notification.android?.tag);
          if (controls.shown.length >= MOST_SHOWN && !notification.android?.asForegroundService) return id;
          const [title, body] = [notification.title, notification.body].map(fromHtml);
          controls.shown.push({ ...notification, id, title, body });
          return id;
        },
        getDisplayedNotifications: async () =>
          controls.shown
            .map((notification, index) => ({ id: notification.id, date: String(index), notification }))
            .toReversed(),
        cancelDisplayedNotification: async (id: string, tag?: string) => cancel(id, tag),
        cancelNotification: async (id: string, tag?: string) => cancel(id, tag),
        cancelAllNotifications: async () => void (controls.shown = []),
        registerForegroundService: (run: typeof runService) => void (runService = run),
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
