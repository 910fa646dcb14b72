/*
 * Sample parameters for the two notification screens, with the tabs that pushes open.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  notificationScreens: [
    {},
    { way: 'from a market push', params: { tabIndex: 2 } },
    { way: 'from a money push', params: { tabIndex: 3 } },
  ],
  Notifications: {},
};
