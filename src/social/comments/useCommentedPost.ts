import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { getSelectedPostAction } from '@/core/store/listThunks';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { getPack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { goBack } from '@/navigation/navigate';
import { isPostDeleted } from '@/social/post/actions/deletedPosts';
import { fetchPost } from '@/social/post/fetchPost';
import { toast } from '@/ui/toast';

import { commentStrings } from './commentStrings';

/** Loads the post at the head of the comments screen, and leaves the screen when the post is gone. */
export function useCommentedPost(postId: string) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const post = useLoad(['post', postId], () => fetchPost(postId));
  const { data } = post;

  useEffect(() => {
    if (data) dispatch(getSelectedPostAction(data));
  }, [data, dispatch]);

  useEffect(() => {
    if (data !== null || !isFocused) return;
    // The member who has just deleted it needs no telling.
    if (!isPostDeleted(postId)) toast.show(getPack(commentStrings).postDeleted);
    goBack();
  }, [data, isFocused, postId]);

  return post;
}
