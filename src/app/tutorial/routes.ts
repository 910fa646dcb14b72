/*
 * Maps the tutorial's route to its screen, imported on `load`.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

export const routes: Routes = {
  [screens.Tutorial]: { load: async () => (await import('./TutorialScreen')).TutorialScreen },
};
