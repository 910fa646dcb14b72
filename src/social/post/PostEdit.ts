import type { Post } from './Post';
import { readPost } from './readPost';

/** What the editor hands back after a save: the body that it sent. */
export type PostEdit = Partial<
  Pick<Post, 'content' | 'link' | 'tagUserIds' | 'postType' | 'scheduledTime' | 'countries'>
> & {
  files?: readonly object[];
};

export const withEdit = (post: Post, edit: PostEdit): Post => readPost({ ...post, ...edit }) ?? post;
