/*
 * Turns one untyped item into a preview picture and a post for the video feed, or undefined when
 * either is missing.
 */
import { readRecord, readText } from '@/lib/read';
import type { Post } from '@/social/post/Post';
import { readPost } from '@/social/post/readPost';

export interface Reel {
  pictureUrl: string;
  /** The reel as the video feed takes it. */
  post: Post;
}

export function readReel(value: unknown): Reel | undefined {
  const reel = readRecord(value);
  const { videoUrl: url, thumbnailUrl } = reel;
  // Without a thumbnail, the video's own address stands in as the picture.
  const pictureUrl = readText(thumbnailUrl) ?? readText(url);
  // The spread comes first, so the empty content and the single file replace any that the item
  // brought.
  const post = readPost({ ...reel, content: '', files: [{ url, mimetype: 'video/mp4', thumbnailUrl }] });
  return post && pictureUrl ? { pictureUrl, post } : undefined;
}
