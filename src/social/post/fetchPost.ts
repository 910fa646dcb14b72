import { Fennik } from '@/core/api/Fennik';
import { isGone } from '@/core/http/isGone';
import { readRecord, unwrapData } from '@/lib/read';

import type { Post } from './Post';
import { postChanges } from './postChanges';
import { readPost } from './readPost';

/** Null when the post is gone. Any other failure rejects. */
export async function fetchPost(postId: string): Promise<Post | null> {
  const hear = postChanges.ask();
  try {
    const post = readPost(readRecord(unwrapData(await Fennik.getCurrentPost(postId))).post);
    hear(post ? [post] : []);
    return post ?? null;
  } catch (error) {
    if (isGone(error)) return null;
    throw error;
  }
}
