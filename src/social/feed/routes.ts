import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** Opens a story of the member `useId`. A new `time` opens the same one again, and -1 is none. */
    Fennik: { storyId?: string | number; useId?: string | number; time?: string | number } | undefined;
  }
}

export const routes: Routes = {
  [screens.fennik]: { load: async () => (await import('./home/FennikPage')).FennikPage },
};
