import { requireCustomUsername } from '@/accounts/profile/requireCustomUsername';
import { Fennik } from '@/core/api/Fennik';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import type { Post } from '@/social/post/Post';
import { clearLocalEmoji, setPostEmoji } from '@/social/post/reactions/emojiStore';

import { createToggleSender } from './createToggleSender';
import { switchPost } from './switchPost';
import { toggleHidden } from './toggleHidden';

export type PostActions = ReturnType<typeof usePostActions>;

const likes = createToggleSender(Fennik.reactToPost);
const saves = createToggleSender(Fennik.savePost);

const mayTakePart = () => requireCustomUsername(getCurrentUser());

/** Like, react, save and un-hide a post, given as it is shown. Each shows at once and tells the server afterwards. */
export function usePostActions(post: Post) {
  const { id, alreadyLiked, alreadySaved } = post;

  return {
    toggleLike: () => {
      if (!mayTakePart()) return;
      if (alreadyLiked) clearLocalEmoji(id);
      void switchPost(post, 'alreadyLiked', !alreadyLiked, () => likes.flip(id, alreadyLiked));
    },

    /** The server counts a reaction as a like, so no like is sent with it. */
    react: (emoji: string | null) => {
      if (alreadyLiked) return void setPostEmoji(id, emoji);
      if (!mayTakePart()) return;
      const takeBack = likes.assumeOn(id);
      switchPost(post, 'alreadyLiked', true, async () => {
        if (!(await setPostEmoji(id, emoji))) throw new Error('The reaction did not reach the server');
      }).catch(takeBack);
    },

    toggleSave: () =>
      void switchPost(post, 'alreadySaved', !alreadySaved, () => saves.flip(id, alreadySaved)),

    unhide: () => void toggleHidden(post),
  };
}
