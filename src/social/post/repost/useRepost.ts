import { getPack } from '@/i18n/usePack';
import { useChanged } from '@/lib/useChanged';
import { useSubmit } from '@/lib/useSubmit';
import type { Post } from '@/social/post/Post';
import { postChanges } from '@/social/post/postChanges';
import { postStrings } from '@/social/post/postStrings';
import { toast } from '@/ui/toast';

import { repostErrorKey, repostTargetOf } from './repostRules';
import { repostStrings } from './repostStrings';
import { toggleRepostApi } from './toggleRepostApi';

interface RepostState {
  reposted: boolean;
  numberOfReposts: number;
}

/** Shows on every screen what the server made of a toggle. With a stale mark it does the opposite of what was asked. */
export function noteRepost(target: string, { reposted, numberOfReposts }: RepostState) {
  postChanges.note(target, { alreadyReposted: reposted, numberOfReposts });
}

async function toggleRepost(target: string, { reposted, numberOfReposts }: RepostState, comment?: string) {
  const expected = {
    alreadyReposted: !reposted,
    numberOfReposts: Math.max(0, numberOfReposts + (reposted ? -1 : 1)),
  };
  const answer = await postChanges.attempt(target, expected, () =>
    toggleRepostApi(target, !reposted, reposted ? undefined : comment),
  );
  noteRepost(target, answer);
  return answer.reposted;
}

/** The repost state of a post, shared by all that show it. */
export function useRepost(post: Post) {
  const target = repostTargetOf(post);
  const { alreadyReposted, numberOfReposts } = post;
  const shown = useChanged(postChanges, { id: target, alreadyReposted, numberOfReposts });
  const state = { reposted: shown.alreadyReposted, numberOfReposts: shown.numberOfReposts };

  const { submit: toggle, busy } = useSubmit(
    async (comment?: string, onDone?: () => void) => {
      const isReposted = await toggleRepost(target, state, comment);
      toast.show(getPack(postStrings)[isReposted ? 'shareRepostDone' : 'repostRemoved']);
      onDone?.();
    },
    (error) => toast.show(getPack(repostStrings)[repostErrorKey(error)]),
  );
  return { reposted: state.reposted, count: state.numberOfReposts, target, busy, toggle };
}
