import { useEffect } from 'react';

import { requireCustomUsername } from '@/accounts/profile/requireCustomUsername';
import { Fennik } from '@/core/api/Fennik';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { likePost, savePost } from '@/core/store/slices/postListActions';
import { store } from '@/core/store/store';
import type { Post } from '@/social/post/Post';
import { clearLocalEmoji, setPostEmoji } from '@/social/post/reactions/emojiStore';

import { createToggleSender } from './createToggleSender';
import { toggleHidden } from './toggleHidden';

/** For a screen that keeps its own copy of the post. Each only flips that copy: the call is made here. */
export interface PostCopyHandlers {
  onLike?: (postId: string) => void;
  onSave?: (postId: string) => void;
  onToggleHidden?: (postId: string) => void;
}

export type PostActions = ReturnType<typeof usePostActions>;

const likes = createToggleSender(Fennik.reactToPost);
const saves = createToggleSender(Fennik.savePost);

const likeInFeed = (postId: string) => void store.dispatch(likePost(postId));
const saveInFeed = (postId: string) => void store.dispatch(savePost(postId));
const mayTakePart = () => requireCustomUsername(getCurrentUser());

/** Like, react, save and un-hide. Each shows at once and tells the server afterwards. */
export function usePostActions(
  { id, alreadyLiked, alreadySaved }: Post,
  { onLike = likeInFeed, onSave = saveInFeed, onToggleHidden }: PostCopyHandlers = {},
) {
  useEffect(() => likes.observe(id, alreadyLiked), [id, alreadyLiked]);
  useEffect(() => saves.observe(id, alreadySaved), [id, alreadySaved]);

  return {
    toggleLike: () => {
      if (!mayTakePart()) return;
      if (alreadyLiked) clearLocalEmoji(id);
      likes.flip(id, alreadyLiked);
      onLike(id);
    },

    /** The server counts a reaction as a like, so no like is sent with it. */
    react: (emoji: string | null) => {
      if (alreadyLiked) return void setPostEmoji(id, emoji);
      if (!mayTakePart()) return;
      const takeBack = likes.assumeOn(id);
      onLike(id);
      void setPostEmoji(id, emoji, () => {
        if (takeBack()) onLike(id);
      });
    },

    toggleSave: () => {
      saves.flip(id, alreadySaved);
      onSave(id);
    },

    unhide: () => void toggleHidden(id, onToggleHidden),
  };
}
