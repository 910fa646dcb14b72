import { localNotifications } from '@/platform/localNotifications';

export const ringingId = (callId: string) => `call-${callId}`;

export async function cancelIncomingCallNotification(callId: string | undefined): Promise<void> {
  if (!callId) return;
  // One that is gone already needs nothing more.
  await localNotifications.cancel(ringingId(callId)).catch(() => undefined);
}
