import { normalizeMediaUrl } from '@/core/media/normalizeMediaUrl';
import { isWebUrl } from '@/core/openWebUrl';
import { sameId, type Id } from '@/lib/sameId';
import type { Post } from '@/social/post/Post';
import type { PostFile } from '@/social/post/PostFile';

const MEDIA_EXTENSION = /\.(jpe?g|png|webp|heic|gif|mp4|mov|m4v)(\?|$)/i;
const VIDEO_EXTENSION = /\.(mp4|mov|m4v)(\?|$)/i;

export interface Download {
  url: string;
  type: 'photo' | 'video';
  name: string;
}

/** A plain repost has no media of its own: what is saved is that of the post that it shows. */
export function downloadSourceOf(post: Post | null | undefined): Post | null {
  if (!post) return null;
  return post.parent && !post.content.trim() && post.files.length === 0 ? post.parent : post;
}

/** An address that is not on the web could name one of this phone's own files. */
const isMedia = ({ url, mimetype }: PostFile) =>
  isWebUrl(url) && (mimetype ? /^(image|video)/i.test(mimetype) : MEDIA_EXTENSION.test(url));

/** The files of a post that this member may save, in order. */
export function downloadsOf(post: Post | null | undefined, userId: Id | null | undefined): Download[] {
  const source = downloadSourceOf(post);
  if (!post || !source || source.fanLock?.locked) return [];
  const isOwner = sameId(userId, source.createByUser?.id ?? source.createByUserId);
  if (!isOwner && !source.canDownload) return [];

  return source.files.filter(isMedia).map(({ url, originalUrl, mimetype }, index) => {
    const isVideo = /^video/i.test(mimetype) || VIDEO_EXTENSION.test(url);
    const photoExtension = /png/i.test(mimetype) ? 'png' : 'jpg';
    return {
      url: normalizeMediaUrl(isOwner && isVideo && isWebUrl(originalUrl) ? originalUrl : url),
      type: isVideo ? 'video' : 'photo',
      name: `corvanta_${post.id || 'post'}_${index + 1}.${isVideo ? 'mp4' : photoExtension}`,
    };
  });
}

export const canDownloadPost = (post: Post | null | undefined, userId: Id | null | undefined) =>
  downloadsOf(post, userId).length > 0;
