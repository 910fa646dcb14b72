import { getPack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import type { Post } from '@/social/post/Post';
import { postStrings } from '@/social/post/postStrings';
import { toast } from '@/ui/toast';

import { repostErrorKey, repostTargetOf } from './repostRules';
import { setRepostState, useRepostState, type RepostState } from './repostStore';
import { repostStrings } from './repostStrings';
import { toggleRepostApi } from './toggleRepostApi';

async function toggleRepost(target: string, before: RepostState, comment?: string, onDone?: () => void) {
  setRepostState(target, {
    reposted: !before.reposted,
    count: Math.max(0, before.count + (before.reposted ? -1 : 1)),
  });
  try {
    const { reposted, numberOfReposts } = await toggleRepostApi(
      target,
      before.reposted ? undefined : comment,
    );
    setRepostState(target, { reposted, count: numberOfReposts });
    toast.show(getPack(postStrings)[reposted ? 'shareRepostDone' : 'repostRemoved']);
    onDone?.();
  } catch (error) {
    setRepostState(target, before);
    toast.show(getPack(repostStrings)[repostErrorKey(error)]);
  }
}

/** The repost state of a post, shared by all that show it. */
export function useRepost(post: Post) {
  const target = repostTargetOf(post);
  const state = useRepostState(target) ?? { reposted: post.alreadyReposted, count: post.numberOfReposts };
  const { submit: toggle, busy } = useSubmit((comment?: string, onDone?: () => void) =>
    toggleRepost(target, state, comment, onDone),
  );
  return { ...state, target, busy, toggle };
}
