import type { NotificationChannel } from '@/platform/localNotifications/LocalNotifications';

export const CALLS_CHANNEL: NotificationChannel = {
  id: 'calls_ring',
  name: 'Calls',
  sound: 'call_ring_30s',
  vibration: true,
};
export const MESSAGES_CHANNEL: NotificationChannel = {
  id: 'messages_v1',
  name: 'Messages',
  sound: 'message_tone',
  vibration: true,
};
