import { noop } from 'es-toolkit';

import { requireCustomUsername } from '@/accounts/profile/requireCustomUsername';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import type { Post } from '@/social/post/Post';
import { setReaction, toggleLike } from '@/social/post/reactions/setReaction';

import { switchPost } from './switchPost';
import { toggleHidden } from './toggleHidden';

export type PostActions = ReturnType<typeof usePostActions>;

const mayTakePart = () => requireCustomUsername(getCurrentUser());

/** Like, react, save and un-hide a post, given as it is shown. Each shows at once and tells the server afterwards. */
export function usePostActions(post: Post) {
  const { alreadyLiked, alreadySaved } = post;

  return {
    toggleLike: () => {
      if (mayTakePart()) toggleLike(post).catch(noop);
    },

    /** The server counts a reaction as a like, so no like is sent with it. */
    react: (emoji: string | null) => {
      if (alreadyLiked || mayTakePart()) setReaction(post, emoji).catch(noop);
    },

    toggleSave: () => void switchPost(post, 'alreadySaved', !alreadySaved).catch(noop),

    unhide: () => void toggleHidden(post),
  };
}
