/*
 * Spreads a post's counts and flags, and the handlers of its `PostActions`, over the props of the
 * shared `BottomActionPost`. Likes, reactions and saves go to `actions`, a press on the likers
 * opens their list, and the comment and share handlers pass through untouched, undefined if the
 * caller gave none.
 */
import type { PostActions } from '@/social/post/actions/usePostActions';
import type { Post } from '@/social/post/Post';
import { openLikers } from '@/social/post/postNavigation';
import { BottomActionPost } from '@/social/post/reactions/BottomActionPost';

interface Props {
  post: Post;
  actions: PostActions;
  onPressComment?: () => void;
  onPressShare?: () => void;
}

/** The action bar, with emoji and repost, wired to a post and its actions. */
export function PostActionBar({ post, actions, ...openers }: Props) {
  return (
    <BottomActionPost
      {...openers}
      postId={post.id}
      repostPost={post}
      alreadyLiked={post.alreadyLiked}
      alreadySaved={post.alreadySaved}
      numberOfLikes={post.numberOfLikes}
      numberOfComments={post.numberOfComments}
      numberOfShares={post.numberOfShares}
      onPressLike={actions.toggleLike}
      onReact={actions.react}
      onPressUsersLike={() => openLikers(post)}
      onPressSave={actions.toggleSave}
    />
  );
}
