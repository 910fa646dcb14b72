import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { changeFollow } from '@/social/post/actions/followUser';
import { toggleHidden } from '@/social/post/actions/toggleHidden';
import { fetchPost } from '@/social/post/fetchPost';
import { postStrings } from '@/social/post/postStrings';
import { useSheet } from '@/ui/overlays/useSheet';
import { toast } from '@/ui/toast';

import type { PostOptionHandlers } from './PostOptions';

/** What a page does beyond showing the change, such as leaving. */
export interface PostMenuOptions {
  /** Tells the editor which page to hand its edit to. */
  editorParams?: { snapingPost: true } | { viewFullPost: true };
  onDeleted?: () => void;
  onHidden?: (postId: string) => void;
  onBlocked?: () => void;
}

/** The sheet and the handlers of `PostOptions`. */
export function usePostMenu({ editorParams, onDeleted, onHidden, onBlocked }: PostMenuOptions) {
  const common = useStrings();
  const strings = usePack(postStrings);
  const sheet = useSheet();
  const isFocused = useIsFocused();
  const editedId = useRef<string>(undefined);

  const readEditedPost = useEffectEvent(async () => {
    const postId = editedId.current;
    editedId.current = undefined;
    // Shown as the server has it. Without an answer it stays as it was sent.
    if (postId) await fetchPost(postId).catch(() => null);
  });
  useEffect(() => {
    if (isFocused) void readEditedPost();
  }, [isFocused]);

  const handlers = {
    onDeleted,
    onBlocked,
    blockFailureText: common.chatSettingFailed,

    onEdit: (post) => {
      editedId.current = post.id;
      navigate(screens.editpost, { post, ...editorParams });
    },

    onChangeFollow: async (method, { createByUserId }) => {
      if (createByUserId) await changeFollow(createByUserId, method);
    },

    onHide: async (post) => {
      onHidden?.(post.id);
      if (await toggleHidden(post)) toast.show(strings.postHidden);
    },
  } satisfies PostOptionHandlers;

  return { sheet, handlers };
}
