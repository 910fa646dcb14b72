import { noop } from 'es-toolkit';

import { fetchPost } from './fetchPost';
import type { Post } from './Post';
import { postChanges } from './postChanges';

/** For until the recount has its answer, or fails. */
export function addToComments(postId: string, change: number) {
  const { numberOfComments } = postChanges.latest<Pick<Post, 'id'> & Partial<Post>>({ id: postId });
  if (numberOfComments !== undefined)
    postChanges.note(postId, { numberOfComments: Math.max(0, numberOfComments + change) });
}

/** Tells every screen how many comments a post has. Others write too, and a deleted one takes its replies along. */
export async function recountComments(postId: string) {
  // After a failure, the old count stays until the next look.
  const post = await fetchPost(postId).catch(noop);
  // The answer has already corrected an earlier count, unless that is newer.
  if (post && !('numberOfComments' in postChanges.latest({ id: postId })))
    postChanges.note(postId, { numberOfComments: post.numberOfComments });
}
