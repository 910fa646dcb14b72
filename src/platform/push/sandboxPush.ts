/*
 * Plays the push service for sandbox builds. Sandbox events arrive through one shared
 * subscription, open while at least one `onMessage` listener is left, and `receive` sends each on
 * by the state of the app. The background handler therefore also depends on such a listener. Token
 * and topic calls go to the sandbox's helpers.
 */
import { once } from 'es-toolkit';

import { createEmitter } from '@/lib/createEmitter';
import { appState } from '@/platform/appState';
import { localNotifications } from '@/platform/localNotifications';
import type { Push, PushMessage } from '@/platform/push';
import { onSandboxEvent } from '@/platform/sandbox/onSandboxEvent';
import { recordSandboxCall } from '@/platform/sandbox/recordSandboxCall';
import {
  dropSandboxPushToken,
  onSandboxPushToken,
  sandboxPushToken,
} from '@/platform/sandbox/sandboxPushToken';
import { textFields } from '@/platform/textFields';

const foregroundMessages = createEmitter<PushMessage>();
let backgroundHandler: ((message: PushMessage) => Promise<void>) | undefined;
let listenerCount = 0;
let stopReceiving: (() => void) | undefined;

/** Does what the system would. Taps on what it shows come back as local notification events. */
async function receive(message: PushMessage): Promise<void> {
  // In front, the message ends here: nothing is shown, and the background handler does not run.
  if (appState.current() === 'active') return foregroundMessages.emit(message);
  if (message.notification) {
    await localNotifications.show({ ...message.notification, data: message.data, channelId: 'messages_v1' });
  }
  await backgroundHandler?.(message);
}

export const sandboxPush: Push = {
  getToken: sandboxPushToken,
  async unregister() {
    // The token is read before it is dropped, so that the record names the one that ends.
    recordSandboxCall('push', 'unregister', await sandboxPushToken());
    await dropSandboxPushToken();
  },
  // A change that brings no token is not passed on.
  onTokenRefresh: (listener) => onSandboxPushToken((token) => token && listener(token)),
  onMessage(listener) {
    const unsubscribe = foregroundMessages.subscribe(listener);
    // Only the first listener opens the subscription. A second one would otherwise make every
    // message arrive twice.
    if (listenerCount++ === 0) {
      stopReceiving = onSandboxEvent('push', (message) => {
        receive({ ...message, data: textFields(message.data) }).catch(console.warn);
      });
    }
    // Stopping twice must count once, or the subscription would close under a listener that
    // remains.
    return once(() => {
      unsubscribe();
      if (--listenerCount === 0) stopReceiving?.();
    });
  },
  setBackgroundHandler(handler) {
    backgroundHandler = handler;
  },
  onOpened: () => () => {},
  initialMessage: async () => null,
  subscribeToTopic: async (topic) => recordSandboxCall('push', 'subscribeToTopic', topic),
  unsubscribeFromTopic: async (topic) => recordSandboxCall('push', 'unsubscribeFromTopic', topic),
};
