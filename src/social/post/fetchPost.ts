import { Fennik } from '@/core/api/Fennik';
import { isGone } from '@/core/http/isGone';
import { readRecord, unwrapData } from '@/lib/read';
import { readNewest } from '@/lib/readNewest';

import type { Post } from './Post';
import { postChanges } from './postChanges';
import { readPost } from './readPost';

/** Null when the post is gone. Any other failure rejects. With what is `known` of it, the newest version, to be edited. */
export async function fetchPost(postId: string, known?: Partial<Post>): Promise<Post | null> {
  const hear = postChanges.ask();
  try {
    const answer = readRecord(unwrapData(await Fennik.getCurrentPost(postId)));
    const post = readNewest(known, readPost)(answer.post);
    hear(post ? [post] : []);
    return post ?? null;
  } catch (error) {
    if (isGone(error)) return null;
    throw error;
  }
}

/** Whether the server knows of no such post. An answer that cannot be read does not say so. */
export const isPostGone = (postId: string): Promise<boolean> =>
  Fennik.getCurrentPost(postId).then(
    () => false,
    (error: unknown) => {
      if (isGone(error)) return true;
      throw error;
    },
  );
