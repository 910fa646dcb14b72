import { noop } from 'es-toolkit';

import { requireCustomUsername } from '@/accounts/profile/requireCustomUsername';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import type { Post } from '@/social/post/Post';
import { setPostEmoji } from '@/social/post/reactions/emojiStore';

import { switchPost } from './switchPost';
import { toggleHidden } from './toggleHidden';

export type PostActions = ReturnType<typeof usePostActions>;

const mayTakePart = () => requireCustomUsername(getCurrentUser());

/** Like, react, save and un-hide a post, given as it is shown. Each shows at once and tells the server afterwards. */
export function usePostActions(post: Post) {
  const { id, alreadyLiked, alreadySaved } = post;

  return {
    toggleLike: () => {
      if (mayTakePart()) switchPost(post, 'alreadyLiked', !alreadyLiked).catch(noop);
    },

    /** The server counts a reaction as a like, so no like is sent with it. */
    react: (emoji: string | null) => {
      if (alreadyLiked) return void setPostEmoji(id, emoji);
      if (!mayTakePart()) return;
      const reaction = setPostEmoji(id, emoji);
      switchPost(post, 'alreadyLiked', true, async () => {
        if (!(await reaction)) throw new Error('The reaction did not reach the server');
      }).catch(noop);
    },

    toggleSave: () => void switchPost(post, 'alreadySaved', !alreadySaved).catch(noop),

    unhide: () => void toggleHidden(post),
  };
}
