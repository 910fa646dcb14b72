/*
 * Decides what becomes of a push that arrives while the app runs. Calls are handed over first, and
 * every other push is announced to the open screens. Then another account's push is marked and
 * displayed, while one for the current account may become an invite, or nothing if its room is
 * open. What is left raises the notification count where it applies and is displayed.
 */
import { markAccountUnread, pushIsForOtherAccount } from '@/accounts/saved/accountPush';
import { runTasks } from '@/app/startUp/runTasks';
import { inviteFromPush, showMeetInvite } from '@/calls/meetings/meetInvite';
import { hearCallPush } from '@/calls/notifications/callNotifications';
import { chatRoomOfPush, isRoomOpen } from '@/chat/core/readState';
import { MESSAGES_CHANNEL } from '@/core/push/channels';
import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { isFeninkNotification } from '@/core/push/isFeninkNotification';
import { setIncreaseNotificationCount } from '@/core/store/slices/notificationSlice';
import { store } from '@/core/store/store';
import { appState } from '@/platform/appState';
import { localNotifications } from '@/platform/localNotifications';
import type { PushMessage } from '@/platform/push';

async function display({ notification, data }: PushMessage) {
  await localNotifications.createChannel(MESSAGES_CHANNEL);
  // The channel is created first, because a notification has to name one that exists. An empty
  // avatar counts as none, and the group's goes before the sender's.
  await localNotifications.show({
    ...notification,
    channelId: MESSAGES_CHANNEL.id,
    data,
    largeIcon: data.groupAvatar || data.senderAvatar || undefined,
  });
}

/** The system shows nothing while the app is in front, so the app does, unless the member is looking at it already. */
export async function handleForegroundPush(message: PushMessage) {
  const { data, notification } = message;
  if (data.type === 'CALL') return hearCallPush(data);
  emitForegroundPush(data);

  // Comes before the room check, so that a room open in this account cannot silence another
  // account's message, and this account's count is left alone.
  if (pushIsForOtherAccount(data)) {
    runTasks(() => markAccountUnread(data.forUserId ?? ''));
    return display(message);
  }

  if (appState.current() === 'active') {
    const invite = inviteFromPush(data);
    if (invite) return showMeetInvite(invite);

    const roomId = chatRoomOfPush(data);
    if (roomId && isRoomOpen(roomId)) return;
  }

  if (isFeninkNotification(data.notifyType) || notification?.title?.includes('followed'))
    store.dispatch(setIncreaseNotificationCount());
  await display(message);
}
