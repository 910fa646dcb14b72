import { getPack } from '@/i18n/usePack';
import type { What } from '@/lib/underWay';
import { useChanged } from '@/lib/useChanged';
import { useSubmit } from '@/lib/useSubmit';
import type { Post } from '@/social/post/Post';
import { postChanges } from '@/social/post/postChanges';
import { postStrings } from '@/social/post/postStrings';
import { toast } from '@/ui/toast';

import { repostErrorKey, repostTargetOf } from './repostRules';
import { repostStrings } from './repostStrings';
import { setReposted } from './setReposted';

interface RepostState {
  reposted: boolean;
  numberOfReposts: number;
}

async function toggleRepost(target: string, { reposted, numberOfReposts }: RepostState, comment?: string) {
  const expected = {
    alreadyReposted: !reposted,
    numberOfReposts: Math.max(0, numberOfReposts + (reposted ? -1 : 1)),
  };
  await postChanges.attempt(target, expected, () =>
    setReposted(target, !reposted, reposted ? undefined : comment),
  );
  return !reposted;
}

/** The repost state of a post, shared by all that show it. `what` is that of a text that goes with it. */
export function useRepost(post: Post, what?: What) {
  const target = repostTargetOf(post);
  const { alreadyReposted, numberOfReposts } = post;
  const shown = useChanged(postChanges, { id: target, alreadyReposted, numberOfReposts });
  const state = { reposted: shown.alreadyReposted, numberOfReposts: shown.numberOfReposts };

  const sending = useSubmit(
    async (comment?: string, onDone?: () => void) => {
      const isReposted = await toggleRepost(target, state, comment);
      toast.show(getPack(postStrings)[isReposted ? 'shareRepostDone' : 'repostRemoved']);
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
