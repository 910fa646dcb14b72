import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';
import type { Post } from '@/social/post/Post';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Home: undefined;
    /** A new `openedAt` starts the feed again, with the given posts first. */
    VideoFeed: { feedPosts: Post[]; tappedUrl?: string; openedAt: number };
  }
}

export const routes: Routes = {
  [screens.home]: { load: async () => (await import('./HomeVideoFeed')).HomeVideoFeed },
  [screens.videoFeed]: { load: async () => (await import('./OpenedVideoFeed')).OpenedVideoFeed },
};
