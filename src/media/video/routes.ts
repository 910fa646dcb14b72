import { extraScreens } from '@/navigation/extraScreens';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';
import type { Post } from '@/social/post/Post';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** A new `openedAt` starts the feed again, with the given posts first. */
    Home: { startPost?: Post; openedAt?: number } | undefined;
    VideoFeed: { feedPosts: Post[]; openedAt: number };
    SubtitleEditor: { postId: string; justPublished?: boolean };
  }
}

export const routes: Routes = {
  [screens.home]: { load: async () => (await import('./feed/HomeVideoFeed')).HomeVideoFeed },
  [screens.videoFeed]: { load: async () => (await import('./feed/OpenedVideoFeed')).OpenedVideoFeed },
  [extraScreens.subtitleEditor]: {
    load: async () => (await import('./subtitles/SubtitleEditorScreen')).SubtitleEditorScreen,
  },
};
