import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { sameId } from '@/lib/sameId';
import { useSubmit } from '@/lib/useSubmit';
import type { Post } from '@/social/post/Post';
import { postStrings } from '@/social/post/postStrings';
import { setRepostState, useRepostState } from '@/social/post/repost/repostStore';
import { toggleRepostApi } from '@/social/post/repost/toggleRepostApi';
import { toast } from '@/ui/toast';

/** Takes back the member's repost of the post. Nothing when there is none to take back. */
export function useRepostRemoval(
  post: Post | null | undefined,
  onClose: () => void,
  onRemoved?: (postId: string) => void,
) {
  const strings = usePack(postStrings);
  const userId = useCurrentUser()?.id;
  const target = post?.parentId ?? post?.parent?.id ?? post?.id ?? '';
  const known = useRepostState(target);

  const { submit } = useSubmit(
    async () => {
      // The server toggles, so with a stale mark this call makes a repost.
      const { reposted, numberOfReposts } = await toggleRepostApi(target);
      setRepostState(target, { reposted, count: numberOfReposts });
      onClose();
      if (!reposted) onRemoved?.(target);
      toast.show(reposted ? strings.shareRepostDone : strings.repostRemoved);
    },
    () => toast.show(strings.repostRemoveFailed),
  );

  const isReposted = known?.reposted ?? (post?.alreadyReposted || sameId(post?.repostedBy?.id, userId));
  return isReposted ? () => submit() : undefined;
}
