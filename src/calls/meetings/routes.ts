import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** Joins by a code, or starts a meeting that the chat's members see. */
    Meeting: { code: string } | { start: true; conversationId: string; title?: string };
  }
}

export const routes: Routes = {
  [screens.meeting]: { load: async () => (await import('./MeetingScreen')).MeetingScreen },
};
