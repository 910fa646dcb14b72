import { normalizeMediaUrl } from '@/core/media/normalizeMediaUrl';
import { compression } from '@/platform/compression';
import type { Post } from '@/social/post/Post';
import type { PostFile } from '@/social/post/PostFile';

const VIDEO_ADDRESS = /\.(mp4|mov|m4v|webm|m3u8)([?#]|$)/i;

export const isVideoFile = (file: { mimetype: string; url?: string } | undefined) =>
  file !== undefined && (/video/i.test(file.mimetype) || VIDEO_ADDRESS.test(file.url ?? ''));

export const tilePicture = (file: PostFile | undefined) =>
  normalizeMediaUrl(file?.thumbnailUrl ?? (isVideoFile(file) ? undefined : file?.url));

async function prepareFile(file: PostFile): Promise<PostFile> {
  const url = normalizeMediaUrl(file.url);
  if (file.thumbnailUrl || !isVideoFile(file))
    return { ...file, url, thumbnailUrl: normalizeMediaUrl(file.thumbnailUrl) };

  // A video that gives no frame gets a plain tile; it never fails the page.
  const frame = await compression.videoThumbnail(url).catch(() => undefined);
  return { ...file, url, thumbnailUrl: frame?.uri };
}

/** Makes the post's addresses public, and a thumbnail for each video that lacks one. */
export const withThumbnails = async (post: Post): Promise<Post> => ({
  ...post,
  files: await Promise.all(post.files.map(prepareFile)),
});
