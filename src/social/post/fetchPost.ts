import { Fennik } from '@/core/api/Fennik';
import { readFailure } from '@/core/http/readFailure';
import { readRecord, unwrapData } from '@/lib/read';

import type { Post } from './Post';
import { postChanges } from './postChanges';
import { readPost } from './readPost';

const GONE = /not[\s_-]?found/i;

/** Null when the post is gone. Any other failure rejects. */
export async function fetchPost(postId: string): Promise<Post | null> {
  const hear = postChanges.ask();
  try {
    const post = readPost(readRecord(unwrapData(await Fennik.getCurrentPost(postId))).post);
    hear(post ? [post] : []);
    return post ?? null;
  } catch (error) {
    const { status, code = '', serverMessage = '' } = readFailure(error);
    if (status === 404 || GONE.test(code) || GONE.test(serverMessage)) return null;
    throw error;
  }
}
