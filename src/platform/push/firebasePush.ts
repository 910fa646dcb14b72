import * as Messaging from '@react-native-firebase/messaging';

import type { Push, PushMessage } from '@/platform/push';
import { textFields } from '@/platform/textFields';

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
    Messaging.onNotificationOpenedApp(messaging, (message) => listener(toMessage(message))),
  async initialMessage() {
    const message = await Messaging.getInitialNotification(messaging);
    return message && toMessage(message);
  },
  subscribeToTopic: (topic) => Messaging.subscribeToTopic(messaging, topic),
  unsubscribeFromTopic: (topic) => Messaging.unsubscribeFromTopic(messaging, topic),
};
