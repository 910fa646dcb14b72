import { useEffect, useEffectEvent, useRef } from 'react';

import { Notification } from '@/core/api/Notification';
import { onForegroundPush } from '@/core/push/foregroundPushes';
import { quietly } from '@/core/storage/quietStorage';
import { setNotificationUnreadToZero } from '@/core/store/slices/notificationSlice';
import { store } from '@/core/store/store';
import type { Load } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

import { asAllRead, type Inbox } from './fetchInbox';
import { clearBadge, clearShownNotifications } from './systemTray';

const markAllOnServer = () => void quietly('marking all as read', Notification.markAsAllRead);

function clearCounts() {
  store.dispatch(setNotificationUnreadToZero());
  clearBadge();
}

/** Seeing the inbox counts as reading it. Returns the action of the header's pill. */
export function useReadState({ data, update, reload }: Load<Inbox>) {
  const isWatched = useIsWatched();
  const markedRead = useRef<Inbox>(undefined);

  function showNews() {
    clearCounts();
    void clearShownNotifications();
    void reload();
  }
  useOnReturn(isWatched, showNews);
  const onPush = useEffectEvent(showNews);
  useEffect(() => {
    if (!isWatched) return undefined;
    clearCounts();
    void clearShownNotifications();
    return onForegroundPush(() => onPush());
  }, [isWatched]);

  // The server is told only after the list has come, so that nothing counts as read before its row was there.
  useEffect(() => {
    if (!data || !isWatched || markedRead.current === data) return;
    markedRead.current = data;
    if (data.unRead > 0) markAllOnServer();
  }, [data, isWatched]);

  return () =>
    void quietly('marking all as read', async () => {
      await Notification.markAsAllRead();
      clearCounts();
      update(asAllRead);
    });
}
