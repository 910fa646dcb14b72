import { compact } from 'es-toolkit';

import { cutKeepingMarkup } from '@/core/format/mentions';
import { env } from '@/env';
import type { Post } from '@/social/post/Post';
import { isBareRepost } from '@/social/post/postRules';

const CHAT_POST_MEDIA_TYPE = 'POST';
const EXCERPT_LENGTH = 120;

export const sharedPostLink = (postId: string) => `https://${env.webHost}/post/${postId}`;

const sourcePost = (post: Post) => post.parent ?? post;

/** A plain repost has nothing to say, so what it carries is shared. */
export const postToShare = (post: Post) => (isBareRepost(post) ? sourcePost(post) : post);

function postPreviewImage(post: Post): string | undefined {
  const { files, fanLock } = sourcePost(post);
  const [file] = files;
  // Whoever paid for it, or made it, sees what the others in the chat may not.
  if (!file || file.sensitive || fanLock?.access) return undefined;
  return file.thumbnailUrl ?? (file.mimetype.includes('video') ? undefined : file.url);
}

/** The chat message that a post card is drawn from. */
export function sharedPostMessage(post: Post, label: string) {
  const username = post.createByUser?.username;
  return {
    content: compact([
      username ? `${label} · @${username}` : label,
      cutKeepingMarkup(post.content.trim(), EXCERPT_LENGTH),
    ]).join('\n'),
    mediaType: CHAT_POST_MEDIA_TYPE,
    file: sharedPostLink(post.id),
    fileThumb: postPreviewImage(post) ?? null,
  };
}
