/*
 * Keeps the read state in step with the inbox being watched. Coming into view, a return to it and
 * a push in the foreground each clear the counts and the tray, and the last two also reload the
 * list. The server is told by a separate effect once data is there, while the returned function
 * tells it on demand.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { Notification } from '@/core/api/Notification';
import { onForegroundPush } from '@/core/push/foregroundPushes';
import { quietly } from '@/core/storage/quietStorage';
import { noteNotificationsSeen } from '@/core/store/unseenNotifications';
import { createFollowUp } from '@/lib/createFollowUp';
import type { Load } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

import { asAllRead, type Inbox } from './fetchInbox';
import { clearBadge, clearShownNotifications } from './systemTray';

const markAllOnServer = () => void quietly('marking all as read', Notification.markAsAllRead);

function clearCounts() {
  noteNotificationsSeen();
  clearBadge();
}

function markSeen() {
  clearCounts();
  void clearShownNotifications();
}

/** Seeing the inbox counts as reading it. Returns the action of the header's pill. */
export function useReadState({ data, update, reload }: Load<Inbox>) {
  const isWatched = useIsWatched();
  const markedRead = useRef<Inbox>(undefined);
  const [followUp] = useState(createFollowUp);

  useOnReturn(isWatched, () => {
    markSeen();
    void reload();
  });
  // An effect event sees the latest `reload`, so the subscription below need not be renewed at
  // each render.
  const onPush = useEffectEvent(() => {
    markSeen();
    void followUp(reload);
  });
  useEffect(() => {
    if (!isWatched) return undefined;
    markSeen();
    return onForegroundPush(() => onPush());
  }, [isWatched]);

  // The server is told only after the list has come, so that nothing counts as read before its row was there.
  useEffect(() => {
    // The ref holds the last data object dealt with, so leaving and coming back with the same
    // object sends nothing twice.
    if (!data || !isWatched || markedRead.current === data) return;
    markedRead.current = data;
    if (data.unRead > 0) markAllOnServer();
  }, [data, isWatched]);

  return () =>
    void quietly('marking all as read', async () => {
      // The counts and rows change only after the answer; a rejected call skips both steps.
      await Notification.markAsAllRead();
      clearCounts();
      update(asAllRead);
    });
}
