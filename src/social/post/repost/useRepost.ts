/*
 * Gives a post's views one repost state and one toggle for both directions. `useChanged` lays the
 * changes noted for the target over the values the post came with, so a toggle in one place shows
 * in the others. A toggle first shows the expected state, then `setReposted` or `removeRepost`
 * does the work, and a toast tells the outcome.
 */
import { getPack } from '@/i18n/usePack';
import type { What } from '@/lib/underWay';
import { useChanged } from '@/lib/useChanged';
import { useSubmit } from '@/lib/useSubmit';
import type { Post } from '@/social/post/Post';
import { postChanges } from '@/social/post/postChanges';
import { postStrings } from '@/social/post/postStrings';
import { toast } from '@/ui/toast';

import { removeRepost } from './removeRepost';
import { repostErrorKey, repostTargetOf } from './repostRules';
import { repostStrings } from './repostStrings';
import { setReposted } from './setReposted';

interface RepostState {
  reposted: boolean;
  numberOfReposts: number;
}

/**
 * Takes the state from before the toggle: 4 and not reposted expects 5, while a reposted post with
 * a count of 0 stays at 0 instead of −1.
 */
async function toggleRepost(target: string, { reposted, numberOfReposts }: RepostState, comment?: string) {
  const expected = {
    alreadyReposted: !reposted,
    numberOfReposts: Math.max(0, numberOfReposts + (reposted ? -1 : 1)),
  };
  if (!reposted) return postChanges.attempt(target, expected, () => setReposted(target, true, comment));
  const isGone = await postChanges.attempt(target, expected, () => removeRepost(target));
  // A member who declines the deletion causes no error, so the earlier state has to be noted again
  // here.
  if (!isGone) postChanges.note(target, { alreadyReposted: true, numberOfReposts });
  return isGone;
}

/** The repost state of a post, shared by all that show it. `what` is that of a text that goes with it. */
export function useRepost(post: Post, what?: What) {
  const target = repostTargetOf(post);
  const { alreadyReposted, numberOfReposts } = post;
  const shown = useChanged(postChanges, { id: target, alreadyReposted, numberOfReposts });
  const state = { reposted: shown.alreadyReposted, numberOfReposts: shown.numberOfReposts };

  const sending = useSubmit(
    async (comment?: string, onDone?: () => void) => {
      // Compared with `false` itself, as `setReposted` returns nothing on success and a check for
      // a falsy value would swallow the toast.
      if ((await toggleRepost(target, state, comment)) === false) return;
      // `state` is from before the toggle, so `reposted` means that the repost has now been
      // removed.
      toast.show(getPack(postStrings)[state.reposted ? 'repostRemoved' : 'shareRepostDone']);
      onDone?.();
    },
    { what, onError: (error) => toast.show(getPack(repostStrings)[repostErrorKey(error)]) },
  );
  return {
    reposted: state.reposted,
    count: state.numberOfReposts,
    target,
    sending,
    busy: sending.busy,
    toggle: sending.submit,
  };
}
