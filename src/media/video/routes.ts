/*
 * Adds the subtitle editor's parameters to the typed routes and registers its screen, which is
 * imported when `load` is called.
 */
import { extraScreens } from '@/navigation/extraScreens';
import type { Routes } from '@/navigation/Routes';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    SubtitleEditor: { postId: string; justPublished?: boolean };
  }
}

export const routes: Routes = {
  [extraScreens.subtitleEditor]: {
    load: async () => (await import('./subtitles/SubtitleEditorScreen')).SubtitleEditorScreen,
  },
};
