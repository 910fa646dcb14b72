/*
 * Keeps the last chosen post and three sheet states, and hands a parent three openers through its
 * ref. An opener stores the post before it opens its sheet, so the sheets share one `post`. State
 * changes stay in here, which is why the parent and its cards need not render again.
 */
import { useImperativeHandle, useState, type Ref } from 'react';

import { requireCustomUsername } from '@/accounts/profile/requireCustomUsername';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { CommentsSheet } from '@/social/comments/CommentsSheet';
import { sharePostLink } from '@/social/post/actions/sharePostLink';
import type { Post } from '@/social/post/Post';
import { PostShareSheet } from '@/social/post/share/PostShareSheet';
import { useSheet } from '@/ui/overlays/useSheet';

import { PostOptions, type PostOptionHandlers } from './PostOptions';

export interface PostSheetsHandle {
  onPressMore: (post: Post) => void;
  openShareSheet: (post: Post) => void;
  onOpenComment: (post: Post) => void;
}

interface Props extends PostOptionHandlers {
  ref: Ref<PostSheetsHandle>;
}

/** The options, share and comments sheets, once for a whole screen. Opening one redraws none of its cards. */
export function PostSheets({ ref, ...handlers }: Props) {
  const user = useCurrentUser();
  const [post, setPost] = useState<Post>();
  const options = useSheet();
  const sharing = useSheet();
  const comments = useSheet();

  const opener = (open: () => void) => (selected: Post) => {
    setPost(selected);
    open();
  };
  // Runs even while nothing is drawn, since the first open has to come through this handle.
  useImperativeHandle(ref, () => ({
    onPressMore: opener(options.open),
    openShareSheet: opener(sharing.open),
    onOpenComment: opener(comments.open),
  }));
  // Must stay below the hooks, which React needs in the same order on every render. Closing a
  // sheet does not clear `post`, so this holds just until the first open.
  if (!post) return null;

  const onSharePost = () => {
    if (requireCustomUsername(user)) void sharePostLink(post.id);
  };

  return (
    <>
      <PostOptions post={post} sheet={options} onSharePost={onSharePost} {...handlers} />
      <PostShareSheet
        visible={sharing.visible}
        post={post}
        onClose={sharing.close}
        onShareExternal={onSharePost}
      />
      <CommentsSheet id={post.id} sheet={comments} />
    </>
  );
}
