import type { Id } from '@/lib/sameId';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { HandedPosts } from './lists/useUserPosts';
import type { Post } from './Post';
import type { PostEdit } from './PostEdit';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    FullscreenPost: { post: Post; onLikeChange?: (liked: boolean) => void };
    PostDetail: {
      postId: Id;
      /** Opens the comments, at `commentId`. For a reply, `replyToCommentId` is the comment that holds it. */
      openComments?: boolean;
      commentId?: Id;
      replyToCommentId?: Id;
      sponsored?: boolean;
    };
    /** Opened with a post. The editor hands its edit back in the same place, with `returnTo`. */
    viewFullPost: { data: Post | PostEdit };
    /** The editor hands `editpost` back with `returnTo`. */
    SnapingPost: HandedPosts & { editpost?: PostEdit & { id: string }; isMedia?: boolean; index?: number };
    ProfilePostsFeed: { posts?: readonly Post[]; username?: string };
  }
}

export const routes: Routes = {
  [screens.fullscreenPost]: {
    load: async () => (await import('./fullscreen/FullscreenPost')).FullscreenPost,
  },
  [screens.PostDetail]: { load: async () => (await import('./detail/PostDetailPage')).PostDetailPage },
  [screens.viewFullPost]: { load: async () => (await import('./full/ViewFullPostPage')).ViewFullPostPage },
  [screens.snapingPost]: { load: async () => (await import('./lists/SnapingPostPage')).SnapingPostPage },
  [screens.profilePostsFeed]: {
    load: async () => (await import('./lists/ProfilePostsFeed')).ProfilePostsFeed,
  },
};
