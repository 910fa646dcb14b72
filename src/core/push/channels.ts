/*
 * Settings for local notifications: the two call channels share one ring, but only the ringing one
 * vibrates, while the one for an open call is set to `calm`.
 */
import type { NotificationChannel } from '@/platform/localNotifications/LocalNotifications';

export const CALLS_CHANNEL: NotificationChannel = {
  id: 'calls_ring',
  name: 'Calls',
  sound: 'call_ring_30s',
  vibration: true,
};
/** For a call whose screen is open. */
export const OPEN_CALLS_CHANNEL: NotificationChannel = {
  id: 'calls_in_app',
  name: 'Calls in the app',
  sound: 'call_ring_30s',
  calm: true,
};
export const MESSAGES_CHANNEL: NotificationChannel = {
  id: 'messages_v1',
  name: 'Messages',
  sound: 'message_tone',
  vibration: true,
};
