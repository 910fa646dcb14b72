import { noop } from 'es-toolkit';

import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { useLeaveScreen } from '@/navigation/useLeaveScreen';
import { changeFollow, type FollowMethod } from '@/social/post/actions/followUser';
import { switchPost } from '@/social/post/actions/switchPost';
import { toggleHidden } from '@/social/post/actions/toggleHidden';
import type { Post } from '@/social/post/Post';
import { postStrings } from '@/social/post/postStrings';
import type { PostOptionHandlers } from '@/social/post/sheets/PostOptions';
import { toast } from '@/ui/toast';

export interface OlderCardSetting {
  /** The owner's refresh of the post. */
  callBack: () => void;
  /** The card is on the post's own page, which is left when the post is no longer wanted. */
  isCommentPage?: boolean;
  /** The card is on its author's profile, which is left after a block. */
  isProfilePage?: boolean;
}

export function useOlderActions(post: Post, { callBack, isCommentPage, isProfilePage }: OlderCardSetting) {
  const strings = usePack(postStrings);
  const leave = useLeaveScreen();
  const author = post.createByUser;

  function refreshAndLeave() {
    callBack();
    if (isCommentPage) leave();
  }

  // A failed save or follow says nothing: the card simply stays as it was.
  const save = () => void switchPost(post, 'alreadySaved', !post.alreadySaved).then(callBack, noop);

  async function follow(method: FollowMethod) {
    if (!author) return;
    await changeFollow(author.id, method);
    refreshAndLeave();
  }
  const unfollow = useSubmit(() => follow('DELETE'));

  const options: PostOptionHandlers = {
    onChangeFollow: isProfilePage ? undefined : follow,
    onReported: () => callBack(),
    onDeleted: refreshAndLeave,

    onBlocked: () => {
      callBack();
      if (isCommentPage || isProfilePage) leave();
    },

    onHide: async () =>
      toast.show((await toggleHidden(post)) ? strings.postHidden : strings.shareRepostError),
  };

  return {
    save,
    unfollow: unfollow.submit,
    seeFewer: refreshAndLeave,
    options,
    unhide: () => void toggleHidden(post),
  };
}
