import { isCancel } from 'axios';

import { codeOf } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';
import { watchAccount } from '@/lib/accountChange';
import { showAlert } from '@/platform/alert';
import type { FansAccessChoice } from '@/social/fans/FansAccessChoice';
import { fansStrings } from '@/social/fans/fansStrings';
import { fansError } from '@/social/fans/fansTexts';
import { LOCK_LATER, lockPost } from '@/social/fans/postLocks';

interface Options {
  /** What held until now. */
  before?: Partial<FansAccessChoice>;
  /** Aborted once nobody wants the post any more. */
  unwanted?: AbortSignal;
}

export const tellOfOpenPost = (failText: string, error: unknown) =>
  showAlert({
    title: getPack(fansStrings).faAccessTitle,
    message: codeOf(error) === LOCK_LATER ? fansError(error) : `${failText}\n\n${fansError(error)}`,
  });

/**
 * Locks a post, or opens it when there is no choice. A failure shows an alert that begins with `failText`, unless the
 * post is no longer wanted by then or its member has left.
 */
export async function applyFansAccess(
  postId: string | undefined,
  choice: FansAccessChoice | null,
  failText: string,
  { before, unwanted }: Options = {},
): Promise<boolean> {
  const isSameMember = watchAccount();
  try {
    if (!postId) throw new Error('POST_NOT_FOUND');
    await lockPost(postId, choice, before);
    return true;
  } catch (error) {
    if (!unwanted?.aborted && isSameMember() && !isCancel(error)) tellOfOpenPost(failText, error);
    return false;
  }
}
