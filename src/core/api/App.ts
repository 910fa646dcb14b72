/*
 * Reads and updates the user, lists countries and sends chat notifications. Countries come from
 * the marketplace API, the rest from the main one.
 */
import { mainApi, marketApi } from '@/core/http/apiClient';

import { EndPoints } from './EndPoints';

export const App = {
  user: () => mainApi.get(EndPoints.user),
  userUpdate: (profile: object) => mainApi.put(EndPoints.user, profile),
  country: () => marketApi.get(EndPoints.country),
  sendChatNotification: (notification: object) => mainApi.post(EndPoints.chatNotification, notification),
};

export const GetProfileMe = (params: { deviceId?: string }) => mainApi.get(EndPoints.user, { params });
