/*
 * Turns what a member does on a card, a carousel or a sheet into changes of the feed, the
 * suggestions and the store. The functions keep no state of their own: they read the store's post
 * list through shownPosts, write the follow marks back with setPostList, and leave page loads to
 * the feed. A follow shows in the suggestions before the server answers and is taken back on
 * failure, while an unfollow waits for the answer.
 */
import { noop } from 'es-toolkit';

import { requireCustomUsername } from '@/accounts/profile/requireCustomUsername';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { setPostList } from '@/core/store/slices/postListActions';
import { store } from '@/core/store/store';
import { getPack } from '@/i18n/usePack';
import type { Suggestions } from '@/social/feed/suggestions/createSuggestions';
import { changeFollow, type FollowMethod } from '@/social/post/actions/followUser';
import { toggleHidden } from '@/social/post/actions/toggleHidden';
import type { Post } from '@/social/post/Post';
import { openInVideoFeed } from '@/social/post/postNavigation';
import { postStrings } from '@/social/post/postStrings';
import { toast } from '@/ui/toast';

import { shownPosts } from './createFeed';
import type { Feed } from './createFeed';

/**
 * Posts that do not apply keep their object, and only those that do are copied with the new mark.
 */
function markFollowed(isFollowed: boolean, applies: (post: Post) => boolean) {
  store.dispatch(setPostList(shownPosts().map((post) => (applies(post) ? { ...post, isFollowed } : post))));
}

/** What the cards, the carousels and the sheets ask of the feed. */
export function createFeedActions(feed: Feed, suggestions: Suggestions) {
  /** Tells whether a follow or a request was made. */
  async function onPressJoin(userId: string): Promise<boolean> {
    if (!requireCustomUsername(getCurrentUser())) return false;
    suggestions.setFollowedHere(userId, true);

    // A failed request becomes undefined here, so the caller gets false instead of a rejection.
    const outcome = await changeFollow(userId, 'POST').catch(noop);
    if (!outcome) {
      suggestions.setFollowedHere(userId, false);
      return false;
    }
    if (outcome.followed) markFollowed(true, ({ createByUserId }) => createByUserId === userId);
    // Not awaited: the answer to the press does not depend on the next page.
    void feed.loadMore();
    return true;
  }

  async function onUnjoinProfile(method: FollowMethod, { id, createByUserId }: Post) {
    if (!createByUserId) return;
    const { requested, followed } = await changeFollow(createByUserId, method);
    // A request is still pending, so neither the suggestions nor the card change.
    if (requested) return;
    suggestions.setFollowedHere(createByUserId, followed);
    void suggestions.getSuggestUsers(true);
    markFollowed(followed, (post) => post.id === id);
  }

  /** Whoever reads further down keeps their place. */
  const catchUp = () => (feed.state.get().isScrolledDown ? feed.loadMore() : feed.reload());

  return {
    onPressJoin,
    onUnjoinProfile,

    // The order matters: dropAuthor cancels the load in flight, and getPostData would turn a
    // reload away while another first load or pull is running.
    onBlocked: (authorId: string) => {
      feed.dropAuthor(authorId);
      void catchUp();
    },

    onReported: () => void catchUp(),

    onHide: async (post: Post) => {
      if (!(await toggleHidden(post))) toast.show(getPack(postStrings).shareRepostError);
    },

    // The pressed post has to come first: index 3 of 10 hands over the posts at 3 to 9.
    onOpenMedia: (index: number) => openInVideoFeed(shownPosts().slice(index)),
  };
}
