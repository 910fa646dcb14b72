import { GROUPED_TYPES, isOneOf } from '@/notifications/NotificationType';

import type { InboxNotification } from './InboxNotification';

/** A row of the inbox: its first notification, and all those that it stands for. */
export interface NotificationGroup extends InboxNotification {
  __count: number;
  __items: InboxNotification[];
  __groupKey: string;
}

/** Folds each member's social activity into the row of their first notification. */
export function groupByUser(bucket: readonly InboxNotification[]): NotificationGroup[] {
  const groups = new Map<string, NotificationGroup>();

  for (const item of bucket) {
    const memberId = isOneOf(Number(item.type), GROUPED_TYPES) ? item.byUser?.id : undefined;
    const key = memberId ? `u:${memberId}` : `n:${item.id}`;
    const group = groups.get(key);
    if (!group) groups.set(key, { ...item, __count: 1, __items: [item], __groupKey: `${key}:${item.id}` });
    else if (memberId) group.__count = group.__items.push(item);
  }
  return [...groups.values()];
}
