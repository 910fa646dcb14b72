import { noop } from 'es-toolkit';

import { isGone } from '@/core/http/isGone';
import { isRefusal } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';
import { watchAccount } from '@/lib/accountChange';
import { composeStrings } from '@/social/compose/composeStrings';
import { getKeptLock, isSameAccess, keepLock, listKeptLocks, lockPost } from '@/social/fans/postLocks';
import { fetchPost } from '@/social/post/fetchPost';
import { postChanges } from '@/social/post/postChanges';
import { withAccess } from '@/social/post/postRules';

import { tellOfOpenPost } from './applyFansAccess';

/**
 * Locks the posts whose lock was on its way when the app ended, the line dropped or the account was switched. While the
 * server can't be reached, they wait for the next time.
 */
export async function settleLocks(): Promise<void> {
  const isSameMember = watchAccount();
  for (const postId of await listKeptLocks()) {
    if (!isSameMember()) return;
    // A post that waits for its time need not be found by its id. One that can't be read now waits for the next time.
    const post = await fetchPost(postId).catch(noop);
    if (post === undefined) continue;
    // Only now, since its author may have chosen anew meanwhile.
    const lock = await getKeptLock(postId);
    if (!lock) continue;
    const { choice, before } = lock;
    if (post && !isSameAccess(post.fanLock, before)) {
      await (await keepLock(postId, null, before)).end();
      continue;
    }
    try {
      await lockPost(postId, choice, before);
      if (post) postChanges.note(postId, { fanLock: withAccess(post, choice).fanLock });
    } catch (error) {
      if (isSameMember() && isRefusal(error) && !isGone(error))
        tellOfOpenPost(getPack(composeStrings).faLockEditFail, error);
    }
  }
}
