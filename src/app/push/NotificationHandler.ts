/*
 * Draws nothing, but while it is mounted it creates the notification channels and passes on pushes
 * in the foreground, taps on pushes and the socket's news of read chats.
 */
import { useEffect } from 'react';

import { runTasks } from '@/app/startUp/runTasks';
import { CALLS_CHANNEL, MESSAGES_CHANNEL } from '@/core/push/channels';
import { CHAT_READ } from '@/core/socket/socketEvents';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { localNotifications } from '@/platform/localNotifications';
import { push } from '@/platform/push';

import { applyChatRead } from './applyChatRead';
import { handleForegroundPush } from './handleForegroundPush';
import { watchPushTaps } from './watchPushTaps';

export function NotificationHandler() {
  useEffect(() => {
    runTasks(
      () => localNotifications.createChannel(CALLS_CHANNEL),
      () => localNotifications.createChannel(MESSAGES_CHANNEL),
    );
    // Returning what onMessage gives back lets React end the listening at unmount.
    return push.onMessage((message) => runTasks(() => handleForegroundPush(message)));
  }, []);
  useSocketEvent(CHAT_READ, applyChatRead);
  useEffect(() => watchPushTaps(), []);

  return null;
}
