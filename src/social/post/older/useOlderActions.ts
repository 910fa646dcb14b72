import { useState } from 'react';

import { Fennik } from '@/core/api/Fennik';
import { savePost } from '@/core/store/slices/postListActions';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { blockAuthor } from '@/social/post/actions/blockAuthor';
import { deleteOwnPost } from '@/social/post/actions/deleteOwnPost';
import { changeFollow, type FollowMethod } from '@/social/post/actions/followUser';
import type { Post } from '@/social/post/Post';
import { postStrings } from '@/social/post/postStrings';
import { toast } from '@/ui/toast';

export interface OlderCardSetting {
  /** The owner's refresh of the post. */
  callBack: () => void;
  /** The card is on the post's own page, which is left when the post is no longer wanted. */
  isCommentPage?: boolean;
  /** The card is on its author's profile, which is left after a block. */
  isProfilePage?: boolean;
}

export type OlderActions = ReturnType<typeof useOlderActions>;

export function useOlderActions(post: Post, { callBack, isCommentPage, isProfilePage }: OlderCardSetting) {
  const dispatch = useAppDispatch();
  const strings = usePack(postStrings);
  const [isHidden, setHidden] = useState(false);
  const author = post.createByUser;

  function refreshAndLeave() {
    callBack();
    if (isCommentPage) goBack();
  }

  // A failed save or follow says nothing: the card simply stays as it was.
  const save = useSubmit(async () => {
    await Fennik.savePost(post.id);
    dispatch(savePost(post.id));
    callBack();
  });

  const follow = useSubmit(async (method: FollowMethod) => {
    if (!author) return;
    await changeFollow(author.id, method);
    refreshAndLeave();
  });

  return {
    isHidden,
    save: save.submit,
    changeFollow: follow.submit,
    seeFewer: refreshAndLeave,
    edit: () => navigate(screens.editpost, { post }),
    report: () => navigate(screens.ReportPage, { postId: post.id, callBack }),

    hide: () => {
      setHidden(true);
      Fennik.hidePost(post.id).then(
        () => toast.show(strings.postHidden),
        () => {
          setHidden(false);
          toast.show(strings.shareRepostError);
        },
      );
    },

    unhide: () => {
      setHidden(false);
      Fennik.hidePost(post.id).catch(() => setHidden(true));
    },

    block: async () => {
      if (!author || !(await blockAuthor(author))) return;
      callBack();
      if (isCommentPage || isProfilePage) goBack();
    },

    remove: async () => {
      const isDeleted = await deleteOwnPost(post.id);
      if (isDeleted) refreshAndLeave();
      return isDeleted;
    },
  };
}
