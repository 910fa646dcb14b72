import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { getSelectedPostAction } from '@/core/store/listThunks';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { isMemberBlocked, onMemberBlocked } from '@/core/user/blockedMembers';
import { getPack } from '@/i18n/usePack';
import { sameId } from '@/lib/sameId';
import { useKept } from '@/lib/useChanged';
import { useLoad } from '@/lib/useLoad';
import { goBack } from '@/navigation/navigate';
import { isPostDeleted } from '@/social/post/actions/deletedPosts';
import { fetchPost } from '@/social/post/fetchPost';
import { postChanges } from '@/social/post/postChanges';
import { toast } from '@/ui/toast';

import { commentStrings } from './commentStrings';

/**
 * Loads the post at the head of the comments screen. Leaves the screen when the post is gone or its author was blocked, on
 * a screen above too.
 */
export function useCommentedPost(postId: string) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const post = useLoad(['post', postId], () => fetchPost(postId));
  const { data } = post;
  const authorId = data?.createByUserId;
  const [wasBlocked, setBlocked] = useState(false);
  const kept = useKept(postChanges, data ? [data] : [], ({ id }) => id);
  const isGone = data !== undefined && kept.length === 0;

  useEffect(() => {
    if (data) dispatch(getSelectedPostAction(data));
  }, [data, dispatch]);

  useEffect(
    () =>
      onMemberBlocked((memberId) => {
        if (sameId(memberId, authorId)) setBlocked(true);
      }),
    [authorId],
  );

  useEffect(() => {
    // They may have thought better of it.
    const isBlocked = wasBlocked && isMemberBlocked(authorId);
    if (!isFocused || !(isGone || isBlocked)) return;
    // The member who has just deleted it needs no telling.
    if (!isBlocked && !isPostDeleted(postId)) toast.show(getPack(commentStrings).postDeleted);
    goBack();
  }, [isGone, wasBlocked, authorId, isFocused, postId]);

  return post;
}
