import { Notification } from '@/core/api/Notification';
import { quietly } from '@/core/storage/quietStorage';
import { getPack } from '@/i18n/usePack';
import { onPressNotification } from '@/notifications/routing/onPressNotification';
import { toast } from '@/ui/toast';

import type { InboxNotification } from './InboxNotification';
import { inboxStrings } from './inboxStrings';
import { clearBadge } from './systemTray';

export type RowActions = ReturnType<typeof rowActions>;

/** What a member can do with a row. A call that fails leaves the list as it was. */
export function rowActions(reload: () => Promise<void>) {
  const seenNotification = ({ id }: InboxNotification) =>
    void quietly('marking a notification as read', async () => {
      await Notification.seenNotification({ ids: [id] });
      await reload();
    });

  return {
    open: (item: InboxNotification) => onPressNotification(item, seenNotification),
    onMarkAsRead(this: void, item: InboxNotification) {
      if (item.isRead) toast.show(getPack(inboxStrings).alreadyRead);
      else seenNotification(item);
    },
    deleteNotification: ({ id }: InboxNotification) =>
      void quietly('deleting a notification', async () => {
        try {
          await Notification.deleteNotification({ notifId: id });
          clearBadge();
        } finally {
          // Also without an answer, because it may be gone.
          await reload();
        }
      }),
  };
}
