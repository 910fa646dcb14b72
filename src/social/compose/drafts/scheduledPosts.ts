import { mainApi } from '@/core/http/apiClient';
import { isRefusal, readFailure } from '@/core/http/readFailure';
import { apiPath } from '@/lib/apiPath';
import { readList, readRecord, unwrapData } from '@/lib/read';
import { fieldsOfPost } from '@/social/compose/form/fieldsOfPost';
import type { Post } from '@/social/post/Post';
import { readPost } from '@/social/post/readPost';

import { newDraftId, type PostDraft, toDraft } from './PostDraft';
import { deleteDraft, saveDraft } from './postDrafts';

const OPTIONS = { timeoutMs: 20_000 };

const schedulePath = (postId: string) => apiPath`post/${postId}/schedule`;

export async function listScheduled(): Promise<Post[]> {
  return readList(readRecord(unwrapData(await mainApi.get('post/scheduled-posts', OPTIONS))).list, readPost);
}

export const reschedule = (postId: string, scheduledTime: string) =>
  mainApi.put(schedulePath(postId), { scheduledTime }, OPTIONS);

/** The draft is written first, so that the post exists somewhere at every moment. */
export async function cancelToDraft(userId: string, post: Post): Promise<PostDraft> {
  const draft = await saveDraft(userId, toDraft(fieldsOfPost(post), newDraftId(), Date.now()));
  try {
    await mainApi.delete(schedulePath(post.id), OPTIONS);
    return draft;
  } catch (error) {
    // Short of a plain refusal the server may have cancelled it, and the draft is all that is left.
    if (isRefusal(error)) await deleteDraft(userId, draft.id);
    throw error;
  }
}

export function scheduleFailureKey(error: unknown) {
  const { message, code } = readFailure(error);
  const said = `${message} ${code}`;
  if (said.includes('NOT_SCHEDULED')) return 'pdAlreadyOut';
  return said.includes('IN_PAST') ? 'scheduleFuture' : 'pdActionFailed';
}
