import type { Post } from '@/social/post/Post';
import { isLocked } from '@/social/post/postRules';

/** The post as its tile shows it: a repost borrows its source's media, and a paywalled post gives none away. */
export function previewOf(post: Post): Post {
  if (isLocked(post)) return { ...post, files: [], numberOfLikes: 0 };
  return post.files.length === 0 && post.parent ? { ...post, files: post.parent.files } : post;
}
