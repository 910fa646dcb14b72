/*
 * Listens for taps on local and remote notifications and sends each to the code that opens it.
 * Local events are first offered to the call and live location handlers, and only a press that
 * neither takes counts as a tap. The taps that may have started the app are asked for once, after
 * both listeners are in place.
 */
import { runTasks } from '@/app/startUp/runTasks';
import { openCallFromPush } from '@/calls/call/incomingCalls';
import { handleCallNotificationEvent } from '@/calls/notifications/callNotifications';
import { emitMissedPush } from '@/core/push/foregroundPushes';
import type { PushPayload } from '@/core/push/PushPayload';
import { handleLiveNotificationEvent } from '@/maps/liveLocation/liveService';
import { localNotifications } from '@/platform/localNotifications';
import type { NotificationEvent } from '@/platform/localNotifications/LocalNotifications';
import { push } from '@/platform/push';

import { openFromPushPayload, openLiveFromPush } from './openFromPush';
import { trackAnnouncementOpen } from './openReports';

/**
 * A stream opens at once by default, but the start-up taps below pass openFromPushPayload, whose
 * repeat guard drops a tap that both sources report.
 */
async function handleTap(
  data: PushPayload | undefined,
  open = data?.type === 'LIVE' ? openLiveFromPush : openFromPushPayload,
) {
  if (!data) return;
  if (data.type === 'CALL') return openCallFromPush(data);
  // Not awaited, so a slow report does not delay the screen.
  void trackAnnouncementOpen(data);
  await open(data);
}

async function handleNotificationEvent(event: NotificationEvent) {
  if ((await handleCallNotificationEvent(event)) || (await handleLiveNotificationEvent(event))) return;
  if (event.type === 'press') await handleTap(event.notification.data);
}

/** Routes the tap that started the app and every later one, on the system's notifications and on our own. */
export function watchPushTaps() {
  const stopLocal = localNotifications.onEvent((event) => runTasks(() => handleNotificationEvent(event)));
  const stopRemote = push.onOpened(({ data }) => {
    // Told before routing, so that screens showing what the push concerns load again.
    emitMissedPush(data);
    runTasks(() => handleTap(data));
  });
  runTasks(
    async () => handleTap((await push.initialMessage())?.data, openFromPushPayload),
    async () => handleTap((await localNotifications.initialEvent())?.notification.data, openFromPushPayload),
  );

  // The caller has to run this to end both subscriptions.
  return () => {
    stopLocal();
    stopRemote();
  };
}
