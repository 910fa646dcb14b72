/*
 * Turns the app's own descriptions of channels and notifications into the kit's options. Texts are
 * escaped, flags such as `ringing` and `keepsOn` unfold into groups of options, and options left
 * undefined are dropped.
 */
import { escape, omitBy } from 'es-toolkit';
import {
  AndroidCategory,
  AndroidForegroundServiceType,
  AndroidImportance,
  type AndroidChannel,
  type Notification,
  type NotificationAndroid,
} from 'react-native-notify-kit';

import type { LocalNotification, NotificationChannel } from './LocalNotifications';

/**
 * `makeRoom` spares a notification without a press action unless the system drew it for a push,
 * and `initialEvent` reads the id "default" as a plain press.
 */
const OPEN_APP = { id: 'default', launchActivity: 'default' };

// The kit refuses an option that is present but undefined.
const defined = <T extends object>(options: T) => omitBy(options, (value) => value === undefined) as T;

/** The kit takes all texts for HTML, and a sender's must not be. */
const toHtml = (text: string | undefined) => text && escape(text).replaceAll('\n', '<br>');

const SERVICE_TYPES = {
  camera: AndroidForegroundServiceType.FOREGROUND_SERVICE_TYPE_CAMERA,
  microphone: AndroidForegroundServiceType.FOREGROUND_SERVICE_TYPE_MICROPHONE,
};

function ringingOptions({ sound, isOpen }: NonNullable<LocalNotification['ringing']>): NotificationAndroid {
  return {
    category: AndroidCategory.CALL,
    ongoing: true,
    autoCancel: false,
    sound,
    loopSound: true,
    ...(!isOpen && { fullScreenAction: OPEN_APP }),
  };
}

/**
 * `silent` wins where both flags are set. The two flags end here and are not passed on to the kit.
 */
export function toAndroidChannel({ silent, calm, ...channel }: NotificationChannel): AndroidChannel {
  const { LOW, DEFAULT, HIGH } = AndroidImportance;
  return defined({ ...channel, importance: silent ? LOW : calm ? DEFAULT : HIGH });
}

export function toAndroidNotification({
  id,
  title,
  body,
  data,
  channelId,
  tag,
  largeIcon,
  actions,
  ringing,
  ongoing,
  keepsOn,
  timeoutMs,
}: LocalNotification): Notification {
  // An action that opens the app keeps `launchActivity`, but its own id is written last and
  // replaces "default", so its tap is still reported as an action.
  const android = defined<NotificationAndroid>({
    channelId,
    tag,
    smallIcon: 'ic_notification',
    importance: AndroidImportance.HIGH,
    pressAction: OPEN_APP,
    timeoutAfter: timeoutMs,
    actions: actions?.map((action) => ({
      title: escape(action.title),
      pressAction: { ...(action.opensApp && OPEN_APP), id: action.id },
    })),
    ...(largeIcon && { largeIcon, circularLargeIcon: true }),
    ...(ongoing && { ongoing, autoCancel: false, onlyAlertOnce: true }),
    ...(ringing && ringingOptions(ringing)),
    ...(keepsOn && {
      asForegroundService: true,
      foregroundServiceTypes: keepsOn.map((device) => SERVICE_TYPES[device]),
    }),
  });
  // `defined` looks only at the top level, so `android` needed its own pass above.
  return defined({ id, title: toHtml(title), body: toHtml(body), data, android });
}
