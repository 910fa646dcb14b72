import * as Messaging from '@react-native-firebase/messaging';

import { makeRoom } from '@/platform/localNotifications/makeRoom';
import type { Push, PushMessage } from '@/platform/push';
import { storage } from '@/platform/storage';
import { textFields } from '@/platform/textFields';

/** Holds the id of the message whose notification was tapped last. */
const OPENED_KEY = 'push.launchMessageId';

const messaging = Messaging.getMessaging();

function toMessage({ messageId, notification, data, sentTime }: Messaging.RemoteMessage): PushMessage {
  return {
    messageId,
    notification: notification && { title: notification.title, body: notification.body },
    data: textFields(data),
    sentAt: sentTime,
  };
}

/** What comes before anything listens. The kit would drop it, and a call that rings just then comes only once. */
let early: PushMessage[] | undefined = [];
const stopKeeping = Messaging.onMessage(messaging, (message) => early?.push(toMessage(message)));

let reported: string | undefined;

/** The kit may report one tap twice, and does so again after a reload. */
async function isNews({ messageId }: Messaging.RemoteMessage): Promise<boolean> {
  if (!messageId || messageId === reported) return !messageId;
  reported = messageId;
  if (messageId === (await storage.getItem(OPENED_KEY))) return false;
  // A full phone keeps nothing, and the tap counts all the same.
  storage.setItem(OPENED_KEY, messageId).catch(console.warn);
  return true;
}

export const firebasePush: Push = {
  getToken: () => Messaging.getToken(messaging),
  // On Android the token is the whole registration.
  unregister: () => Messaging.deleteToken(messaging),
  onTokenRefresh: (listener) => Messaging.onTokenRefresh(messaging, listener),
  onMessage(listener) {
    stopKeeping();
    const missed = early;
    early = undefined;
    missed?.forEach(listener);
    return Messaging.onMessage(messaging, (message) => listener(toMessage(message)));
  },
  setBackgroundHandler: (handler) =>
    // The system draws the notifications of pushes itself, and would soon drop the newest.
    Messaging.setBackgroundMessageHandler(messaging, (message) =>
      Promise.all([handler(toMessage(message)), makeRoom()]),
    ),
  onOpened: (listener) =>
    Messaging.onNotificationOpenedApp(messaging, async (message) => {
      // Unless it is read, the kit answers this tap later, in place of one that starts the app then.
      Messaging.getInitialNotification(messaging).catch(console.warn);
      if (await isNews(message)) listener(toMessage(message));
    }),
  async initialMessage() {
    const message = await Messaging.getInitialNotification(messaging);
    return message && (await isNews(message)) ? toMessage(message) : null;
  },
  subscribeToTopic: (topic) => Messaging.subscribeToTopic(messaging, topic),
  unsubscribeFromTopic: (topic) => Messaging.unsubscribeFromTopic(messaging, topic),
};
