import { sortBy } from 'es-toolkit';
import notifee, { type DisplayedNotification } from 'react-native-notify-kit';

import { PUSH_NOTIFICATION_ID } from './LocalNotifications';

/** Android shows 25 of an app, and drops every further one without a word: no call would ring. */
const MOST_SHOWN = 20;

/** Those of libraries and of the system have no press action. One of the system stands for all others. */
const mayGo = ({ id, notification: { android } }: DisplayedNotification) =>
  id === PUSH_NOTIFICATION_ID || (android?.pressAction && !android.ongoing);

/** Takes the oldest messages out of a tray that is almost full. Never rejects. */
export async function makeRoom(): Promise<void> {
  try {
    const shown = await notifee.getDisplayedNotifications();
    const surplus = Math.max(0, shown.length - MOST_SHOWN);
    const oldest = sortBy(shown.filter(mayGo), [({ date }) => Number(date)]).slice(0, surplus);
    await Promise.all(
      oldest.map(({ id = '', notification }) =>
        notifee.cancelDisplayedNotification(id, notification.android?.tag),
      ),
    );
  } catch (error) {
    console.warn(error);
  }
}
