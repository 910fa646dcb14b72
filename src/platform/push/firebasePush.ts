import * as Messaging from '@react-native-firebase/messaging';

import type { Push, PushMessage } from '@/platform/push';
import { storage } from '@/platform/storage';
import { textFields } from '@/platform/textFields';

const LAUNCH_MESSAGE_KEY = 'push.launchMessageId';

const messaging = Messaging.getMessaging();

function toMessage({ messageId, notification, data }: Messaging.RemoteMessage): PushMessage {
  return {
    messageId,
    notification: notification && { title: notification.title, body: notification.body },
    data: textFields(data),
  };
}

export const firebasePush: Push = {
  getToken: () => Messaging.getToken(messaging),
  // On Android the token is the whole registration.
  unregister: () => Messaging.deleteToken(messaging),
  onTokenRefresh: (listener) => Messaging.onTokenRefresh(messaging, listener),
  onMessage: (listener) => Messaging.onMessage(messaging, (message) => listener(toMessage(message))),
  setBackgroundHandler: (handler) =>
    Messaging.setBackgroundMessageHandler(messaging, (message) => handler(toMessage(message))),
  onOpened: (listener) =>
    Messaging.onNotificationOpenedApp(messaging, (message) => {
      // The kit also keeps this tap as the one that started the app, until it is read.
      Messaging.getInitialNotification(messaging).catch(console.warn);
      listener(toMessage(message));
    }),
  async initialMessage() {
    const message = await Messaging.getInitialNotification(messaging);
    // After a reload, as for a new theme, the kit reports the same message again.
    if (!message?.messageId || message.messageId === (await storage.getItem(LAUNCH_MESSAGE_KEY))) return null;
    await storage.setItem(LAUNCH_MESSAGE_KEY, message.messageId);
    return toMessage(message);
  },
  subscribeToTopic: (topic) => Messaging.subscribeToTopic(messaging, topic),
  unsubscribeFromTopic: (topic) => Messaging.unsubscribeFromTopic(messaging, topic),
};
