export interface PushMessage {
  messageId?: string;
  /** Absent in a data message, which the system shows nothing for. */
  notification?: { title?: string; body?: string };
  data: Record<string, string>;
  /** When the service sent it, which may be long ago for a phone that was without a line. */
  sentAt?: number;
}

export interface Push {
  /** Registers this device for messages when it is not yet, and answers its token. */
  getToken: () => Promise<string>;
  /** Stops all messages to this device. The next `getToken` registers it again, under a new token. */
  unregister: () => Promise<void>;
  onTokenRefresh: (listener: (token: string) => void) => () => void;
  /** Messages that arrive while the app is in front; the system shows none of them. */
  onMessage: (listener: (message: PushMessage) => void) => () => void;
  /** Set once, at start: it also runs when a message wakes a closed app. */
  setBackgroundHandler: (handler: (message: PushMessage) => Promise<void>) => void;
  /** Taps on notifications that the system showed while the app was in the background. */
  onOpened: (listener: (message: PushMessage) => void) => () => void;
  /** The message whose notification started the app. */
  initialMessage: () => Promise<PushMessage | null>;
  subscribeToTopic: (topic: string) => Promise<void>;
  unsubscribeFromTopic: (topic: string) => Promise<void>;
}

/** Leave to show notifications is `permissions.request('notifications')`. */
export const push: Push =
  process.env.EXPO_PUBLIC_SANDBOX === '1'
    ? require('./push/sandboxPush').sandboxPush
    : require('./push/firebasePush').firebasePush;
