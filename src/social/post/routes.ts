import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { Post } from './Post';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    FullscreenPost: { post: Post; onLikeChange?: (liked: boolean) => void };
  }
}

export const routes: Routes = {
  [screens.fullscreenPost]: {
    load: async () => (await import('./fullscreen/FullscreenPost')).FullscreenPost,
  },
};
