/*
 * Puts together the older post card: author row, text, notices, media, action bar and, for the
 * author's own post, an offer to sponsor it. Local changes to the post are read through one hook,
 * and likes and other actions come from two more, which tell the owner through callBack and
 * changeLikeByPostId. A hidden post swaps the body for a notice with an undo. The options and
 * comments sheets are opened from the card and live as long as it does.
 */
import { useIsFocused } from '@react-navigation/native';

import { openSponsorPost } from '@/ads/embed/openSponsorPost';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { CommentsSheet } from '@/social/comments/CommentsSheet';
import { sharePostLink } from '@/social/post/actions/sharePostLink';
import { cardStyles } from '@/social/post/card/cardStyles';
import { HiddenPostItem } from '@/social/post/card/HiddenPostItem';
import { PostNotices } from '@/social/post/card/PostNotices';
import { SponsorPostBar } from '@/social/post/options/SponsorPostBar';
import type { Post } from '@/social/post/Post';
import { useShownPost } from '@/social/post/postChanges';
import { openLikers } from '@/social/post/postNavigation';
import { isOwnPost } from '@/social/post/postRules';
import { postStrings } from '@/social/post/postStrings';
import { BottomActionPost } from '@/social/post/reactions/BottomActionPost';
import { PostOptions } from '@/social/post/sheets/PostOptions';
import { useSheet } from '@/ui/overlays/useSheet';
import { View } from '@/ui/primitives';

import { FileViewer } from './FileViewer';
import { OlderPostContent } from './OlderPostContent';
import { useOlderActions, type OlderCardSetting } from './useOlderActions';
import { useOlderLike } from './useOlderLike';
import { UserProfile } from './UserProfile';

/**
 * The inherited settings hold the owner's callBack and say which page the card is on, which
 * decides whether an action also leaves the screen.
 */
interface Props extends OlderCardSetting {
  item: Post;
  /** Videos play only while these two are equal. */
  indexonList?: number;
  /**
   * Leaving out both numbers counts as equal, so a card outside a list plays whenever its screen
   * is focused.
   */
  activePost?: number;
  showBackIcon?: boolean;
  changeLikeByPostId?: (postId: string, liked: boolean) => void;
}

/** The older post card, which heads a post's comment page. It brings its own options and comments sheets. */
export function PostListItem(props: Props) {
  // The key mounts a new card when another post arrives in the same place. Without it the slide
  // position, open sheets and the pending like timer would carry over from the previous post.
  return <OlderCard key={props.item.id} {...props} />;
}

function OlderCard({ item, indexonList, activePost, showBackIcon, changeLikeByPostId, ...setting }: Props) {
  const strings = usePack(postStrings);
  // Everything below uses this post rather than item, so the card shows likes, saves and hiding as
  // soon as they are recorded.
  const post = useShownPost(item);
  const isMine = isOwnPost(post, useCurrentUser()?.id);
  const isFocused = useIsFocused();
  // One function serves both the double press on the media and the like button. They share its
  // timer, so presses on the two within 100 ms count as a single like.
  const toggleLike = useOlderLike(post, changeLikeByPostId);
  const actions = useOlderActions(post, setting);
  const options = useSheet();
  const comments = useSheet();
  // Closes the options when the user has moved to another screen. This runs during render, and the
  // check on visible stops it from calling close again once the sheet is shut.
  if (options.visible && !isFocused) options.close();

  // Both sheets stand outside the hidden-or-shown choice, so the three dots keep working on a
  // hidden post and undoing the hide does not remount them.
  return (
    <View testID={`post-${post.id}`} style={cardStyles.card}>
      <UserProfile post={post} showBackIcon={showBackIcon} onPressMore={options.open} />
      {post.alreadyHidden ? (
        <HiddenPostItem
          title="Post Hidden"
          createByUser={post.createByUser}
          isFollowed={post.isFollowed}
          unHide={actions.unhide}
          onHidePost={actions.seeFewer}
          onUnjoinProfile={actions.unfollow}
        />
      ) : (
        <>
          <OlderPostContent post={post} />
          <PostNotices post={post} />
          <FileViewer
            post={post}
            isPaused={indexonList !== activePost || !isFocused}
            onDoublePress={toggleLike}
          />
          <BottomActionPost
            alreadyLiked={post.alreadyLiked}
            alreadySaved={post.alreadySaved}
            numberOfLikes={post.numberOfLikes}
            numberOfComments={post.numberOfComments}
            onPressLike={toggleLike}
            onPressUsersLike={() => openLikers(post)}
            onPressComment={comments.open}
            onPressShare={() => void sharePostLink(post.id)}
            onPressSave={actions.save}
          />
          {isMine && !post.isAd && (
            <SponsorPostBar
              label={strings.sponsorThisPost}
              sub={strings.sponsorPostSub}
              onPress={() => openSponsorPost(post)}
            />
          )}
        </>
      )}
      <PostOptions {...actions.options} post={post} sheet={options} isBrief />
      <CommentsSheet
        id={post.id}
        sheet={comments}
        onSaved={() => setting.callBack()}
        onDeleteComment={() => setting.callBack()}
      />
    </View>
  );
}
