import type { PushPayload } from '@/core/push/PushPayload';
import type { NotificationEvent } from '@/platform/localNotifications/LocalNotifications';

/** @provisional Calls do not ring yet. */
export async function displayIncomingCallNotification(_push: PushPayload): Promise<void> {}

/** @provisional Tells whether the event belongs to a call notification. */
export async function handleCallNotificationEvent({ notification }: NotificationEvent): Promise<boolean> {
  return notification.data.type === 'CALL';
}
