/*
 * Adds the params of three screens to `RouteParams` by declaration merging and maps the screens to
 * their loaders. The dynamic imports run when `load` is called, not when this table is read.
 */
import { extraScreens } from '@/navigation/extraScreens';
import type { Routes } from '@/navigation/Routes';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ZibboAiWizard: undefined;
    ZibboAiDraft: { id: string };
    ZibboAiDrafts: undefined;
  }
}

export const routes: Routes = {
  [extraScreens.zibboAiWizard]: { load: async () => (await import('./wizard/ZibboAiWizard')).ZibboAiWizard },
  [extraScreens.zibboAiDraft]: { load: async () => (await import('./draft/ZibboAiDraft')).ZibboAiDraft },
  [extraScreens.zibboAiDrafts]: { load: async () => (await import('./draft/ZibboAiDrafts')).ZibboAiDrafts },
};
