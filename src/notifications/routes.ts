/*
 * Adds the parameters of the two notification screens to the shared route types and registers
 * their loaders. Each page is imported only when its loader runs, which keeps it out of startup.
 */
import type { Id } from '@/lib/sameId';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    notificationScreens: { tabIndex?: number; openNotificationId?: Id; openAnnouncementId?: Id } | undefined;
    Notifications: undefined;
  }
}

export const routes: Routes = {
  [screens.notificationScreens]: { load: async () => (await import('./inbox/Notifications')).Notifications },
  [screens.notifications]: { load: async () => (await import('./older/NotificationPage')).NotificationPage },
};
