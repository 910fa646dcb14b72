import type { PostMusic } from '@/core/media/PostMusic';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';
import type { Post } from '@/social/post/Post';

import type { DraftFields } from './form/PostFields';
import type { HandedFile } from './media/formMedia';

export interface ComposerParams {
  draftId?: string;
  /** What could not be stored under that id when its composer was left. */
  unkept?: DraftFields;
  /** Whatever has `files`, such as a story, hands them over. An empty list starts an empty post. */
  paramsData?: { files?: readonly HandedFile[] } | [];
  /** Chosen with the files. */
  music?: PostMusic;
  aiVideoJobId?: string | number;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    CreatePost: ComposerParams | undefined;
    /** A flag names the screen that gets the edit; without one the editor just goes back. */
    Editpost: { post: Post; viewFullPost?: boolean; snapingPost?: boolean };
  }
}

export const routes: Routes = {
  [screens.createPost]: { load: async () => (await import('./composer/CreatePostPage')).CreatePostPage },
  [screens.editpost]: { load: async () => (await import('./editor/EditPostPage')).EditPostPage },
};
