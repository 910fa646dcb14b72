/*
 * Decides whether the member has a repost to take back, and returns the function that does it. The
 * starting mark comes from the given post, and changes recorded in postChanges under the target's
 * id take precedence, so the option vanishes once the removal is recorded there.
 */
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { sameId } from '@/lib/sameId';
import { useChanged } from '@/lib/useChanged';
import { useSubmit } from '@/lib/useSubmit';
import type { Post } from '@/social/post/Post';
import { postChanges } from '@/social/post/postChanges';
import { postStrings } from '@/social/post/postStrings';
import { removeRepost } from '@/social/post/repost/removeRepost';
import { repostTargetOf } from '@/social/post/repost/repostRules';
import { toast } from '@/ui/toast';

/** Takes back the member's repost of the post. Nothing when there is none to take back. */
export function useRepostRemoval(
  post: Post | null | undefined,
  onClose: () => void,
  onRemoved?: (postId: string) => void,
) {
  const strings = usePack(postStrings);
  const userId = useCurrentUser()?.id;
  const target = post ? repostTargetOf(post) : '';
  // Either sign is enough: the post's own flag, or the current member being the one who reposted
  // it.
  const isMarked = post?.alreadyReposted || sameId(post?.repostedBy?.id, userId);
  const { alreadyReposted } = useChanged(postChanges, { id: target, alreadyReposted: isMarked });

  const { submit } = useSubmit(
    async () => {
      // A falsy result ends here, with the sheet still open and neither the callback nor the
      // success toast.
      if (!(await removeRepost(target))) return;
      onClose();
      onRemoved?.(target);
      toast.show(strings.repostRemoved);
    },
    () => toast.show(strings.repostRemoveFailed),
  );

  return alreadyReposted ? () => submit() : undefined;
}
