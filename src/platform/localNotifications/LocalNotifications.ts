/** Of high importance, unless it is silent. A channel that exists keeps the settings that the member gave it. */
export interface NotificationChannel {
  id: string;
  name: string;
  /** A sound of `src/assets/android/raw`, without its extension. */
  sound?: string;
  vibration?: boolean;
  /** Its notifications neither sound nor pop up. */
  silent?: boolean;
  /** Its notifications sound, but do not pop up. */
  calm?: boolean;
}

export interface LocalNotification {
  /** Showing the same id again replaces the notification. */
  id?: string;
  tag?: string;
  channelId: string;
  title?: string;
  body?: string;
  data?: Record<string, string>;
  /** A picture address, drawn as a circle. */
  largeIcon?: string;
  actions?: readonly { id: string; title: string; opensApp?: boolean }[];
  /** Rings like a call: over the lock screen, the sound looping, not to be swiped away. */
  ringing?: {
    sound: string;
    /** The call's own screen is open, and only the sound is wanted. */
    isOpen?: boolean;
  };
  /** Not to be swiped away. */
  ongoing?: boolean;
  /** Keeps the app and these devices running while it is not in front, until the `id` is cancelled. */
  keepsOn?: readonly ('camera' | 'microphone')[];
  timeoutMs?: number;
}

/** The id of whatever the system drew for a push. Each has a tag of its own, and none the push's data. */
export const PUSH_NOTIFICATION_ID = '0';

export interface ShownNotification {
  id: string;
  tag?: string;
  data: Record<string, string>;
}

export interface NotificationEvent {
  type: 'press' | 'action' | 'dismiss';
  /** "default" for a press on the notification itself. */
  actionId?: string;
  notification: ShownNotification;
}

export interface LocalNotifications {
  /** Whether the phone lets ours be heard. */
  canRing: () => Promise<boolean>;
  createChannel: (channel: NotificationChannel) => Promise<void>;
  /** Answers the notification's id. */
  show: (notification: LocalNotification) => Promise<string>;
  /** Those that the system drew for a push are among them. */
  listShown: () => Promise<ShownNotification[]>;
  cancel: (id: string, tag?: string) => Promise<void>;
  cancelAll: () => Promise<void>;
  setBadgeCount: (count: number) => Promise<void>;
  /** Events while the app is in front. A tap that brings it there is one of them. */
  onEvent: (listener: (event: NotificationEvent) => void) => () => void;
  /** Set once, at start: events while the app is in the background or closed. */
  setBackgroundHandler: (handler: (event: NotificationEvent) => Promise<void>) => void;
  /** The tap that started the app. */
  initialEvent: () => Promise<NotificationEvent | null>;
}
