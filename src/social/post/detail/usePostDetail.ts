import { deletePost } from '@/core/store/slices/postListActions';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useLoad } from '@/lib/useLoad';
import { removeFromExplore } from '@/social/discover/explore/exploreCache';
import { fetchPost } from '@/social/post/fetchPost';
import type { Post } from '@/social/post/Post';
import { postChanges } from '@/social/post/postChanges';

/** Loads a post by its id. One that the server says is gone also leaves the app's lists; any other failure does not. */
export function usePostDetail(postId: string) {
  const dispatch = useAppDispatch();
  const { data, status, reload } = useLoad(
    ['post', postId],
    async (signal): Promise<Post | null> => {
      const post = await fetchPost(postId);
      if (!post && !signal.aborted) {
        dispatch(deletePost(postId));
        removeFromExplore(postId);
      }
      return post;
    },
    postChanges,
  );

  return {
    post: data,
    isLoading: status === 'loading',
    hasFailed: status === 'failed',
    reload,
  };
}
