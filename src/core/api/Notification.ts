/*
 * Reads the general, zibbo and bank notifications and marks or deletes them. The three lists share
 * `inbox`, which fixes the path and leaves the paging to the caller.
 */
import { mainApi, marketApi } from '@/core/http/apiClient';
import { apiPath } from '@/lib/apiPath';

import { EndPoints } from './EndPoints';

/** Pages count from 0. */
const inbox = (path: string) => (page: number, limit: number) =>
  mainApi.get(path, { params: { page, limit } });

export const Notification = {
  getNotification: inbox(EndPoints.notification),
  getZibbonotification: inbox('notification/zibbo'),
  getBanknotification: inbox('notification/bank'),
  seenNotification: (body: { ids: readonly string[] }) => mainApi.put('notification/seen', body),
  markAsAllRead: () => mainApi.put('notification/read-all'),
  deleteNotification: ({ notifId }: { notifId: string }) => mainApi.delete(apiPath`notification/${notifId}`),
  // Goes to the marketplace API under the key `devicetoken`; `Fennik.addFcmToken` sends `fcmToken`
  // to the main one.
  setFcmToken: (body: { devicetoken: string }) => marketApi.post(EndPoints.fcmToken, body),
};
