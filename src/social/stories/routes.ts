/*
 * Declares the params of three story screens and says how each is loaded. The dynamic imports put
 * off a screen's module until its route is needed, so importing this table doesn't pull the
 * screens in.
 */
import type { User } from '@/core/user/User';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { StoryItem } from './StoryItem';

export type StoryAuthor = Partial<Pick<User, 'id' | 'firstName' | 'lastName' | 'username' | 'avatarUrl'>>;

/**
 * Merges with the shared interface, so these entries add to those of other modules and don't
 * replace them.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Yourstory: {
      data: StoryItem[];
      onRefreshMyStory?: () => unknown;
      /** The stories are someone else's. */
      readOnly?: boolean;
      /** The signed-in member unless given. */
      userProfile?: StoryAuthor;
    };
    ViewedStory: { data?: StoryItem[]; indexPage?: number };
    /**
     * Takes no params.
     */
    FriendStory: undefined;
  }
}

export const routes: Routes = {
  [screens.Yourstory]: {
    load: async () => (await import('./own/StoryScreen')).StoryScreen,
    options: { animation: 'fade' },
  },
  [screens.viewedStory]: { load: async () => (await import('./own/ViewedStory')).ViewedStory },
  [screens.FriendStory]: {
    load: async () => (await import('./friend/FriendStory')).FriendStory,
    options: { animation: 'fade' },
  },
};
