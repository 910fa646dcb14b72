/*
 * Holds the last page of notifications together with its unread count. A new page replaces both,
 * so the count it brings overrides what was added locally since the page before.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';

import type { InboxNotification } from '@/notifications/inbox/InboxNotification';

import { toCount } from './toCount';

/** The last page of social notifications, with the number of unread ones. */
interface NotificationPage {
  listData?: InboxNotification[];
  unRead?: number;
}

const initialState: { notificationList: NotificationPage; loader: boolean } = {
  notificationList: {},
  loader: false,
};

export const setNotification = createAction<NotificationPage>('SET_NOTIFICATION');
export const setIncreaseNotificationCount = createAction('SET_INCREASE_NOTIFICATION_COUNT');
export const setNotificationUnreadToZero = createAction('SET_NOTIFICATION_UNREAD_TO_ZERO');

export const notificationReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(setNotification, (state, { payload }) => {
      state.notificationList = payload;
    })
    .addCase(setIncreaseNotificationCount, ({ notificationList }) => {
      // The count is absent until a page or a reset has set it, hence the conversion before adding
      // 1.
      notificationList.unRead = toCount(notificationList.unRead) + 1;
    })
    .addCase(setNotificationUnreadToZero, ({ notificationList }) => {
      // Only the count changes; the listed notifications stay as they are.
      notificationList.unRead = 0;
    });
});
