/*
 * Maps the camera's screens to their loaders. Each load imports its page's module dynamically when
 * it is called and picks the component out of it.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

export const routes: Routes = {
  [screens.createPostGallery]: {
    load: async () => (await import('./gallery/CreatePostGalleryPage')).CreatePostGalleryPage,
  },
  [screens.fennikReelCapture]: {
    load: async () => (await import('./reel/FennikReelCapturePage')).FennikReelCapturePage,
  },
  [screens.banubaEffects]: {
    load: async () => (await import('./effects/BanubaEffectsScreen')).BanubaEffectsScreen,
  },
};
