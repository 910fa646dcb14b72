/*
 * Keeps the notifications of the browser's pretended phone in one map, from which the banners, the
 * tab and the tray are managed. Touches on a banner or in the tray meet in `touch`, which updates
 * the map and then tells the subscribers.
 */
import { createEmitter } from '@/lib/createEmitter';
import type {
  LocalNotification,
  NotificationEvent,
  ShownNotification,
} from '@/platform/localNotifications/LocalNotifications';

import { element } from './element';
import { notificationCard, type CardTouch } from './notificationCard';
import { showDialog } from './showDialog';
import { showFloating } from './showFloating';

type TrayNotification = LocalNotification & ShownNotification;

const BANNER_MS = 5000;

const entries = new Map<string, { notification: TrayNotification; release: () => void }>();
const events = createEmitter<NotificationEvent>();
let handle: HTMLButtonElement | undefined;

/**
 * A map keeps insertion order, so reversing it puts the newest first.
 */
const list = () => Array.from(entries.values(), ({ notification }) => notification).reverse();
const clear = () => list().forEach(({ id }) => remove(id));

function drawHandle(): void {
  handle?.remove();
  if (entries.size === 0) return;
  handle = element(
    'button',
    {
      className: 'device-handle',
      popover: 'manual',
      ariaLabel: `System tray (${entries.size})`,
      onclick: openTray,
    },
    `▾ ${entries.size}`,
  );
  // A popover can be shown only once it is in the document. Drawing a new one on each change keeps
  // the count current.
  document.body.append(handle);
  handle.showPopover();
}

function remove(id: string): void {
  entries.get(id)?.release();
  entries.delete(id);
  drawHandle();
}

function touch(notification: TrayNotification, how: CardTouch): void {
  // A ringing notification outlasts a touch and goes only by `remove`, `clear` or its timeout.
  if (!notification.ringing) remove(notification.id);
  events.emit({ ...how, notification });
}

async function openTray(): Promise<void> {
  const act = await showDialog<(() => void) | undefined>({
    shape: 'tray',
    title: 'Notifications',
    // The dialog is answered with a function that runs only after it has resolved, so the touch is
    // handled once the tray is done.
    content: (answer) =>
      element(
        'div',
        {},
        ...list().map((notification) =>
          notificationCard(notification, (how) => answer(() => touch(notification, how))),
        ),
      ),
    actions: [
      { text: 'Clear all', value: clear },
      { text: 'Close', value: undefined },
    ],
    dismissal: { value: undefined },
  });
  act?.();
}

function add(notification: TrayNotification): void {
  const { id, ringing, timeoutMs } = notification;
  // Releases an earlier notification with the same id; otherwise its timer would later remove the
  // new one. It also moves the id to the newest place.
  remove(id);

  const banner = notificationCard(notification, (how) => touch(notification, how));
  const hideBanner = showFloating('top', banner, ringing ? undefined : BANNER_MS);
  const expiry = timeoutMs === undefined ? undefined : setTimeout(() => remove(id), timeoutMs);
  function release() {
    hideBanner();
    clearTimeout(expiry);
  }
  entries.set(id, { notification, release });
  drawHandle();
}

/** A notification shows as a banner for a moment, then waits behind a tab at the top edge. */
export const notificationTray = { add, remove, clear, list, onEvent: events.subscribe };
