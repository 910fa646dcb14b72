import type { ReactNode } from 'react';

import { useFeature } from '@/config/appConfigStore';
import { deletePost } from '@/core/store/slices/postListActions';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useAppSelector } from '@/core/store/useAppSelector';
import { hasVideo } from '@/media/video/hasVideo';
import { usePostActions } from '@/social/post/actions/usePostActions';
import { ProductLinkCard } from '@/social/post/attachments/ProductLinkCard';
import { StoreTags } from '@/social/post/attachments/StoreTags';
import type { Post } from '@/social/post/Post';
import { useShownPost } from '@/social/post/postChanges';
import { openProfile } from '@/social/post/postNavigation';
import { isLocked, isOwnPost, isRepost } from '@/social/post/postRules';
import { RepostedByLine } from '@/social/post/repost/RepostedByLine';
import { View } from '@/ui/primitives';

import { AuthorOverlay } from './AuthorOverlay';
import { cardStyles } from './cardStyles';
import { HiddenPostItem } from './HiddenPostItem';
import { MusicPill } from './MusicPill';
import { PostActionBar } from './PostActionBar';
import { PostCaption } from './PostCaption';
import { PostHeader } from './PostHeader';
import { PostMedia } from './PostMedia';
import { PostNotices } from './PostNotices';
import { RepostBlock } from './RepostBlock';
import { useFollowButton } from './useFollowButton';

export interface FeedPostCardProps {
  post: Post;
  /** The card is the one in view: its video plays and its music disc turns. */
  active?: boolean;
  disablePinchable?: boolean;
  /** The compact layout. */
  isHomepage?: boolean;
  /** The card stands alone on its screen: it keeps its header, over full-width media. */
  cardMode?: boolean;
  onPressMore?: () => void;
  onPressShare?: () => void;
  onPressComment?: () => void;
  /** Follows the author, and tells whether a follow or a request was made. Without it there is no follow button. */
  onFollow?: () => Promise<boolean>;
  /** Unfollows the author of `post`, from the hidden panel. */
  onUnJoin?: (method: 'DELETE', post: Post) => void;
  /** Takes a hidden post out of the caller's own list. */
  onHide?: (postId: string) => void;
  /** A tap on the photo of a post with a video. */
  onOpenMedia?: () => void;
  /** Drawn under the card. */
  children?: ReactNode;
}

/** A post in a list. It likes, saves and un-hides by itself, and hands everything else to its caller. */
export function FeedPostCard({
  post: given,
  active,
  disablePinchable,
  isHomepage = false,
  cardMode = false,
  onPressMore,
  onPressShare,
  onPressComment,
  onFollow,
  onUnJoin,
  onHide,
  onOpenMedia,
  children,
}: FeedPostCardProps) {
  const dispatch = useAppDispatch();
  const post = useShownPost(given);
  const isMine = useAppSelector((state) => isOwnPost(post, state.appReducer.user?.id));
  const isEdgeToEdge = useFeature('feedEdgeToEdge') && !isHomepage && !cardMode;
  const actions = usePostActions(post);
  const follow = useFollowButton(post, isMine, onFollow);
  if (isHomepage && post.files.length > 1) return null;

  const author = post.createByUser;
  const isMediaFirst = !isHomepage && post.files.length > 0 && !isLocked(post);
  const isAuthorOnMedia = isEdgeToEdge && isMediaFirst;

  const heading = (
    <>
      {post.repostedBy?.username ? (
        <RepostedByLine variant="from" username={author?.username} onPress={() => openProfile(author?.id)} />
      ) : null}
      {!isAuthorOnMedia && (
        <PostHeader post={post} isMine={isMine} onFollow={follow} onPressMore={onPressMore} />
      )}
    </>
  );

  if (post.alreadyHidden) {
    return (
      <View testID={`post-${post.id}`} style={cardStyles.card}>
        {heading}
        <HiddenPostItem
          createByUser={author}
          isFollowed={post.isFollowed}
          unHide={actions.unhide}
          onHidePost={() => (onHide ? onHide(post.id) : dispatch(deletePost(post.id)))}
          onUnjoinProfile={() => onUnJoin?.('DELETE', post)}
        />
      </View>
    );
  }

  return (
    <>
      <View testID={`post-${post.id}`} style={cardStyles.card}>
        {heading}
        <StoreTags stores={post.taggedStores} />
        <ProductLinkCard post={post} />
        {isRepost(post) && (
          <RepostBlock
            repost={post}
            source={post.parent}
            active={active}
            disablePinchable={disablePinchable}
            onPressLike={actions.toggleLike}
          />
        )}
        <PostNotices post={post} />
        <PostMedia
          post={post}
          actions={actions}
          // Photos need not be drawn again when their card comes into view.
          shouldPlay={active && hasVideo(post)}
          edgeToEdge={isEdgeToEdge || cardMode}
          disablePinchable={disablePinchable}
          // The feed of videos leaves out a post that has none.
          onImagePress={hasVideo(post) ? onOpenMedia : undefined}
          onComment={onPressComment}
          onShare={onPressShare}
        >
          {isAuthorOnMedia && <AuthorOverlay post={post} onFollow={follow} onPressMore={onPressMore} />}
          {isMediaFirst && <MusicPill preview={post.linkPreview} />}
        </PostMedia>
        <PostActionBar
          post={post}
          actions={actions}
          onPressComment={onPressComment}
          onPressShare={onPressShare}
        />
        <PostCaption post={post} active={active} isHomepage={isHomepage} isMediaFirst={isMediaFirst} />
      </View>
      {children}
    </>
  );
}
