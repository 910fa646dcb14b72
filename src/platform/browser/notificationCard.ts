/*
 * Builds the card for one notification, used both as a banner and in the tray. It only reports
 * touches through `onTouch`; removing the card is left to the caller.
 */
import type { LocalNotification, NotificationEvent } from '@/platform/localNotifications/LocalNotifications';

import { avatarAndLines } from './avatarAndLines';
import { element } from './element';

export type CardTouch = Pick<NotificationEvent, 'type' | 'actionId'>;

export function notificationCard(
  { title = 'Corvanta', body, largeIcon, actions, ringing }: LocalNotification,
  onTouch: (touch: CardTouch) => void,
): HTMLElement {
  const actionButtons = actions?.map((action) =>
    element('button', { onclick: () => onTouch({ type: 'action', actionId: action.id }) }, action.title),
  );

  // A ringing notification gets no dismiss button. `element` skips the `false` or `undefined` that
  // the two conditions below leave behind.
  return element(
    'div',
    { className: 'device-card device-notification', role: 'group', ariaLabel: 'Notification' },
    element(
      'button',
      { onclick: () => onTouch({ type: 'press', actionId: 'default' }) },
      ...avatarAndLines(largeIcon, title, body),
    ),
    !ringing && element('button', { ariaLabel: 'Dismiss', onclick: () => onTouch({ type: 'dismiss' }) }, '✕'),
    actionButtons && element('div', { className: 'device-actions' }, ...actionButtons),
  );
}
