/*
 * Answers a press on a notification by finding its target and going there. Marketplace
 * notifications take a path of their own, which can end in a web page, a screen or a seller
 * screen; the others go through `notificationTarget`. Marking as read is left to the callback that
 * the caller passes in.
 */
import { openWebUrl } from '@/core/openWebUrl';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { SELLER_MODE, switchMode } from '@/core/store/slices/modeSlice';
import { store } from '@/core/store/store';
import { isCorvantaAdmin } from '@/core/user/isCorvantaAdmin';
import { navigateByName } from '@/navigation/navigate';
import type { ScreenLink } from '@/navigation/pendingLinks';
import type { InboxNotification, NotificationDetails } from '@/notifications/inbox/InboxNotification';
import { NotificationType } from '@/notifications/NotificationType';

import { marketTarget } from './marketTarget';
import { notificationTarget } from './notificationTarget';

/** The seller's tabs must be mounted before one of them can be opened. */
const SELLER_TABS_DELAY_MS = 150;

const open = ({ screen, params }: ScreenLink) => navigateByName(screen, params);

function openZibboNotification(data: NotificationDetails) {
  const target = marketTarget(data, isCorvantaAdmin(getCurrentUser()));
  if ('url' in target) void openWebUrl(target.url);
  else if ('link' in target) open(target.link);
  else {
    store.dispatch(switchMode(SELLER_MODE));
    setTimeout(() => open(target.asSeller), SELLER_TABS_DELAY_MS);
  }
}

/** Opens what a notification is about. One of a type that leads nowhere stays unread. */
export function onPressNotification(
  notification: InboxNotification,
  seenNotification: (seen: InboxNotification) => void,
) {
  if (notification.type === NotificationType.market) {
    // Marked without looking at the target, because `marketTarget` gives one for every kind.
    seenNotification(notification);
    openZibboNotification(notification.data);
    return;
  }

  const target = notificationTarget(notification, getCurrentUser()?.id);
  if (target) open(target);
  // A `null` target opens nothing but still counts as seen, as with a missed call that names no
  // conversation.
  if (target !== undefined) seenNotification(notification);
}
