/*
 * Ties the three AI video routes to their screens. Each load imports its module when called, so a
 * screen's code waits until then.
 */
import { extraScreens } from '@/navigation/extraScreens';
import type { Routes } from '@/navigation/Routes';

export const routes: Routes = {
  [extraScreens.aiVideoStudio]: { load: async () => (await import('./studio/AiVideoStudio')).AiVideoStudio },
  [extraScreens.aiVideoResult]: { load: async () => (await import('./results/AiVideoResult')).AiVideoResult },
  [extraScreens.aiVideoList]: { load: async () => (await import('./results/AiVideoList')).AiVideoList },
};
