import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { Notification } from '@/core/api/Notification';
import { quietly } from '@/core/storage/quietStorage';
import { setNotificationUnreadToZero } from '@/core/store/slices/notificationSlice';
import { store } from '@/core/store/store';
import type { Load } from '@/lib/useLoad';

import { asAllRead, type Inbox } from './fetchInbox';
import { clearBadge, clearShownNotifications } from './systemTray';

const markAllOnServer = () => void quietly('marking all as read', Notification.markAsAllRead);

function clearCounts() {
  store.dispatch(setNotificationUnreadToZero());
  clearBadge();
}

/** Seeing the inbox counts as reading it. Returns the action of the header's pill. */
export function useReadState({ data, update }: Load<Inbox>) {
  const isFocused = useIsFocused();
  const hasLoaded = useRef(false);

  const onFocus = useEffectEvent(() => {
    clearCounts();
    void clearShownNotifications();
    if (hasLoaded.current) markAllOnServer();
  });
  useEffect(() => {
    if (isFocused) onFocus();
  }, [isFocused]);

  // The first time, the server is told only after the list has come, so that its rows still show what is new.
  useEffect(() => {
    if (!data || hasLoaded.current) return;
    hasLoaded.current = true;
    if (data.unRead > 0) markAllOnServer();
  }, [data]);

  return () =>
    void quietly('marking all as read', async () => {
      await Notification.markAsAllRead();
      clearCounts();
      update(asAllRead);
    });
}
