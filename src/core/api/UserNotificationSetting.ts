/*
 * Reads and writes the member's notification switches at one endpoint; an update may carry some of
 * the switches alone.
 */
import { mainApi } from '@/core/http/apiClient';

import { EndPoints } from './EndPoints';

export const UserNotificationSetting = {
  getNotificationSetting: () => mainApi.get(EndPoints.userNotificationSetting),
  updateNotificationSetting: (changes: Partial<Record<string, boolean>>) =>
    mainApi.put(EndPoints.userNotificationSetting, changes),
};
