import { Notification } from '@/core/api/Notification';
import { createNewest } from '@/lib/createNewest';
import { readNumber, readRecord, unwrapData } from '@/lib/read';

import { setNotification, setNotificationUnreadToZero } from './slices/notificationSlice';
import { store } from './store';

const NOTIFICATION_COUNT = 50;

const counts = createNewest<number>((unRead) => store.dispatch(setNotification({ unRead })));

export const refreshUnseenNotifications = () =>
  counts.look(async () => {
    const page = readRecord(unwrapData(await Notification.getNotification(0, NOTIFICATION_COUNT)));
    return readNumber(page.unRead) ?? 0;
  });

/** The member has seen them. An answer that is on its way may still count them. */
export function noteNotificationsSeen() {
  counts.dropOlder();
  store.dispatch(setNotificationUnreadToZero());
}
