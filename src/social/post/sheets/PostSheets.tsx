import { useImperativeHandle, useState, type Ref } from 'react';

import { requireCustomUsername } from '@/accounts/profile/requireCustomUsername';
import { actionIncreaseShare, updateNumberOfComments } from '@/core/store/slices/postListActions';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { sharePostLink } from '@/social/post/actions/sharePostLink';
import type { Post } from '@/social/post/Post';
import { PostShareSheet } from '@/social/post/share/PostShareSheet';
import { useSheet } from '@/ui/overlays/useSheet';

import { PostCommentsSheet } from './PostCommentsSheet';
import { PostOptions, type PostOptionHandlers } from './PostOptions';

export interface PostSheetsHandle {
  onPressMore: (post: Post) => void;
  openShareSheet: (post: Post) => void;
  onOpenComment: (post: Post) => void;
}

interface Props extends PostOptionHandlers {
  ref: Ref<PostSheetsHandle>;
  /** For a screen with its own copy of the post. The store's is kept in step here. */
  onCommentCount?: (postId: string, count: number) => void;
}

/** The options, share and comments sheets, once for a whole screen. Opening one redraws none of its cards. */
export function PostSheets({ ref, onCommentCount, ...handlers }: Props) {
  const dispatch = useAppDispatch();
  const user = useCurrentUser();
  const [post, setPost] = useState<Post>();
  const options = useSheet();
  const sharing = useSheet();
  const comments = useSheet();

  const opener = (open: () => void) => (selected: Post) => {
    setPost(selected);
    open();
  };
  useImperativeHandle(ref, () => ({
    onPressMore: opener(options.open),
    openShareSheet: opener(sharing.open),
    onOpenComment: opener(comments.open),
  }));
  if (!post) return null;

  const onSharePost = () => {
    if (requireCustomUsername(user)) void sharePostLink(post.id);
  };

  function countShares(id: string, count: number) {
    for (let sent = 0; sent < count; sent += 1) dispatch(actionIncreaseShare(id));
  }

  function countComments(id: string, numberOfComments: number) {
    dispatch(updateNumberOfComments({ id, numberOfComments }));
    onCommentCount?.(id, numberOfComments);
  }

  return (
    <>
      <PostOptions post={post} sheet={options} onSharePost={onSharePost} {...handlers} />
      <PostShareSheet
        visible={sharing.visible}
        post={post}
        onClose={sharing.close}
        onShareExternal={onSharePost}
        onForwarded={countShares}
      />
      <PostCommentsSheet postId={post.id} sheet={comments} onCount={countComments} />
    </>
  );
}
