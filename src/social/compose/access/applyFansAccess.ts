import { getPack } from '@/i18n/usePack';
import { watchAccount } from '@/lib/accountChange';
import { showAlert } from '@/platform/alert';
import { Fans } from '@/social/fans/Fans';
import type { FansAccessChoice } from '@/social/fans/FansAccessChoice';
import { notifyFansChanged } from '@/social/fans/fansCache';
import { fansStrings } from '@/social/fans/fansStrings';
import { fansError } from '@/social/fans/fansTexts';

/**
 * Locks a post, or opens it when there is no choice. A failure shows an alert that begins with `failText`, unless the
 * post is no longer wanted by then or its member has left.
 */
export async function applyFansAccess(
  postId: string | undefined,
  choice: FansAccessChoice | null,
  failText: string,
  unwanted?: AbortSignal,
): Promise<boolean> {
  const isSameMember = watchAccount();
  try {
    if (!postId) throw new Error('POST_NOT_FOUND');
    await Fans.lock(
      postId,
      choice?.access ?? null,
      choice?.access === 'ppv' ? (choice.priceEur ?? undefined) : undefined,
    );
    notifyFansChanged();
    return true;
  } catch (error) {
    if (unwanted?.aborted || !isSameMember()) return false;
    showAlert({
      title: getPack(fansStrings).faAccessTitle,
      message: `${failText}\n\n${fansError(error)}`,
    });
    return false;
  }
}
