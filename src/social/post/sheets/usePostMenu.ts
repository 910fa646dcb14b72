import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useOnPostEdited } from '@/social/post/actions/editedPosts';
import { changeFollow } from '@/social/post/actions/followUser';
import { toggleHidden } from '@/social/post/actions/toggleHidden';
import { fetchPost } from '@/social/post/fetchPost';
import type { Post } from '@/social/post/Post';
import { postStrings } from '@/social/post/postStrings';
import { useSheet } from '@/ui/overlays/useSheet';
import { toast } from '@/ui/toast';

import type { PostOptionHandlers } from './PostOptions';

/** How a page that keeps its own copies of posts follows what the menu does. */
export interface PostMenuOptions {
  /** Tells the editor which page to hand its edit to. */
  editorParams?: { snapingPost: true } | { viewFullPost: true };
  /** Gets any post that was changed: at once, and after the editor again as the server has it. */
  onEdited: (post: Post) => void;
  onDeleted: (postId: string) => void;
  onHidden?: (postId: string) => void;
  /** Flips the copy of a page that keeps a hidden post, and flips it back after a refusal. */
  onToggleHidden?: (postId: string) => void;
  onFollowChange: (authorId: string, isFollowed: boolean) => void;
  onBlocked?: (authorId: string) => void;
}

/** The sheet and the handlers of `PostOptions`. */
export function usePostMenu({
  editorParams,
  onEdited,
  onDeleted,
  onHidden,
  onToggleHidden,
  onFollowChange,
  onBlocked,
}: PostMenuOptions) {
  const common = useStrings();
  const strings = usePack(postStrings);
  const sheet = useSheet();
  const isFocused = useIsFocused();
  const editedId = useRef<string>(undefined);

  useOnPostEdited(onEdited);

  const readEditedPost = useEffectEvent(async () => {
    const postId = editedId.current;
    editedId.current = undefined;
    // Without an answer the page keeps the copy that it has.
    const post = postId && (await fetchPost(postId).catch(() => null));
    if (post) onEdited(post);
  });
  useEffect(() => {
    if (isFocused) void readEditedPost();
  }, [isFocused]);

  const handlers = {
    onDeleted: ({ id }) => onDeleted(id),
    onBlocked,
    blockFailureText: common.chatSettingFailed,

    onEdit: (post) => {
      editedId.current = post.id;
      navigate(screens.editpost, { post, ...editorParams });
    },

    onChangeFollow: async (method, { createByUserId }) => {
      if (createByUserId)
        onFollowChange(createByUserId, (await changeFollow(createByUserId, method)).followed);
    },

    onHide: async ({ id }) => {
      onHidden?.(id);
      if (await toggleHidden(id, onToggleHidden)) toast.show(strings.postHidden);
    },
  } satisfies PostOptionHandlers;

  return { sheet, handlers };
}
