import { noop } from 'es-toolkit';

import { createCodedApi } from '@/core/http/createCodedApi';
import { codeOf, isRefusal } from '@/core/http/readFailure';
import { requireList } from '@/core/http/requireRecord';
import { answerOr } from '@/core/sending/answerOr';
import { apiPath } from '@/lib/apiPath';
import { readList, readRecord } from '@/lib/read';
import { fieldsOfPost } from '@/social/compose/form/fieldsOfPost';
import { fetchPost, isPostGone } from '@/social/post/fetchPost';
import type { Post } from '@/social/post/Post';
import { readPost } from '@/social/post/readPost';

import { toDraft } from './PostDraft';
import { deleteDraft, getDraft, listDrafts, saveDraft, unmarkDraft } from './postDrafts';

const api = createCodedApi({ timeoutMs: 20_000, words: ['message', 'error'] });

const schedulePath = (postId: string) => apiPath`post/${postId}/schedule`;

/** An answer without a list means none, unless a post is looked for. */
async function listScheduled(read = requireList<Post>): Promise<Post[]> {
  return read(readRecord(await api.get('post/scheduled-posts')).list, readPost);
}

export const reschedule = (postId: string, scheduledTime: string) =>
  answerOr(api.put(schedulePath(postId), { scheduledTime }), async () =>
    (await listScheduled()).find(
      (post) => post.id === postId && Date.parse(post.scheduledTime ?? '') === Date.parse(scheduledTime),
    ),
  );

/** It neither waits nor is out. A post that waits need not be found by its id. */
const isWithdrawn = async (postId: string) =>
  !(await listScheduled()).some(({ id }) => id === postId) && (await isPostGone(postId));

/** The draft is written first, so that the post exists somewhere at every moment. */
export async function cancelToDraft(userId: string, post: Post): Promise<void> {
  // The same at every try, so that tries without an answer leave one draft.
  const id = `scheduled-${post.id}`;
  const copy = { ...toDraft(fieldsOfPost(post), id, Date.now()), copyOf: post.id };
  const kept = await getDraft(userId, id);
  if (!kept) await saveDraft(userId, copy);
  try {
    // Another phone may have withdrawn it first.
    const findWithdrawn = async () => (await isWithdrawn(post.id)) || undefined;
    await answerOr(api.delete(schedulePath(post.id)), findWithdrawn, { afterRefusal: true });
  } catch (error) {
    // Without a plain refusal, now or at an earlier try, the server may have cancelled it, and the draft is all that is left.
    if (!kept && isRefusal(error)) await deleteDraft(userId, id);
    throw error;
  }
  await unmarkDraft(userId, id);
}

/** Makes a draft of the copy of a post that has gone, and drops that of one that is out. */
async function settleCopies(userId: string) {
  const copies = (await listDrafts(userId)).filter(({ copyOf }) => copyOf);
  const waiting = copies.length > 0 ? await listScheduled() : [];
  for (const { id, copyOf = '' } of copies) {
    if (waiting.some((post) => post.id === copyOf)) continue;
    await ((await fetchPost(copyOf)) ? deleteDraft(userId, id) : unmarkDraft(userId, id));
  }
}

/** Finds out as well what became of those whose withdrawal got no answer. */
export async function loadScheduled(userId: string): Promise<Post[]> {
  await settleCopies(userId).catch(noop);
  return listScheduled(readList);
}

export function scheduleFailureKey(error: unknown) {
  const said = codeOf(error);
  if (said.includes('NOT_SCHEDULED')) return 'pdAlreadyOut';
  return said.includes('IN_PAST') ? 'scheduleFuture' : 'pdActionFailed';
}
