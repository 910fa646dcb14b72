/*
 * Joins one post to its player, and owns the five sheets, the like and save actions and the choice
 * of file. Presses in the caption and the rail come up to here, where they open a sheet, change
 * the post or navigate. When the video ends, FeedPlayback calls onEnded, which goes on to
 * onFinished unless the member is busy with a sheet or the text; ScopeFeed then decides whether to
 * show the next page.
 */
import { useRef } from 'react';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { sameId } from '@/lib/sameId';
import { ProductBuySheet } from '@/market/product/ProductBuySheet';
import { firstVideoIndex } from '@/media/video/hasVideo';
import { toggleSound, useSoundOn } from '@/media/video/soundPref';
import { startSubtitles } from '@/media/video/subtitles/startSubtitles';
import { toggleSubtitles } from '@/media/video/subtitles/subtitlesPref';
import { canDownloadPost } from '@/media/viewer/canDownloadPost';
import { downloadPostMedia } from '@/media/viewer/downloadPostMedia';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { CommentsSheet } from '@/social/comments/CommentsSheet';
import { sharePostLink } from '@/social/post/actions/sharePostLink';
import { usePostActions } from '@/social/post/actions/usePostActions';
import type { Post } from '@/social/post/Post';
import { useShownPost } from '@/social/post/postChanges';
import { openLikers } from '@/social/post/postNavigation';
import { productToBuy } from '@/social/post/postRules';
import { SensitiveGate } from '@/social/post/sensitive/SensitiveGate';
import { PostShareSheet } from '@/social/post/share/PostShareSheet';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, useIsCovered } from '@/ui/primitives';

import { FeedPlayback } from './FeedPlayback';
import { VideoActionRail } from './VideoActionRail';
import { VideoCaption } from './VideoCaption';
import { VideoLongPressSheet } from './VideoLongPressSheet';
import { promoteVideo, reportVideo, videoOptionsFor } from './videoOptionsFor';
import { VideoOptionsSheet } from './VideoOptionsSheet';

interface Props {
  post: Post;
  /** The video to play where a post has several, else its first. */
  tappedUrl?: string;
  /**
   * Whether this page is the one in view; the pager may render its neighbours too, with false.
   */
  isCurrent: boolean;
  /**
   * The same for all pages of the feed, so it says nothing about this one without isCurrent.
   */
  isWatched: boolean;
  /** The member asked for the video alone. */
  isCleared: boolean;
  bottomInset: number;
  onClear: () => void;
  onHidden: (postId: string) => void;
  onFinished: () => void;
}

/** One page of the feed: the video, its caption, its rail and the sheets that they open. */
export function VideoFeedItem({
  post: given,
  tappedUrl,
  isCurrent,
  isWatched,
  isCleared,
  bottomInset,
  onClear,
  onHidden,
  onFinished,
}: Props) {
  const userId = useCurrentUser()?.id;
  const [soundOn] = useSoundOn();
  // Everything below reads this post, not the given one, so that caption, rail and sheets show the
  // same state.
  const post = useShownPost(given);
  const { toggleLike, toggleSave } = usePostActions(post);
  const options = useSheet();
  const settings = useSheet();
  const comments = useSheet();
  const share = useSheet();
  const buy = useSheet();
  const product = productToBuy(post);
  // A sheet over the video, such as a quote, would go with its page, and so would a text that is being read.
  const isCovered = useIsCovered();
  // A ref, since only onEnded reads it: opening the text need not draw the page again, and the
  // handler still sees the latest value.
  const isReading = useRef(false);

  // Every page gets the same tappedUrl, so it counts only where the post has such a file. With
  // a.jpg, b.mp4 and c.mp4, a tap on c.mp4 plays that one, and a url from another post falls back
  // to b.mp4.
  const file = post.files.find(({ url }) => url === tappedUrl) ?? post.files[firstVideoIndex(post.files)];
  // Must stay below the hooks, which React needs in the same order on every render. A post with no
  // file to play leaves an empty page.
  if (!file) return null;
  const isOwn = sameId(post.createByUser?.id, userId);

  // A sheet joins the tree only once its wasOpened is true, so a page that is merely swiped past
  // carries none.
  return (
    <SensitiveGate
      sensitive={file.sensitive}
      mediaKey={file.url}
      preview={file.thumbnailUrl}
      style={StyleSheet.absoluteFill}
    >
      <FeedPlayback
        post={post}
        file={file}
        isCurrent={isCurrent}
        isWatched={isWatched}
        bottomInset={bottomInset}
        isCleared={isCleared}
        onLongPress={settings.open}
        onEnded={() => {
          // An end that comes while the page is covered or the text is open is dropped, not kept:
          // closing the sheet does not move the feed on by itself.
          if (!isCovered && !isReading.current) onFinished();
        }}
        caption={
          <VideoCaption
            post={post}
            isOwn={isOwn}
            isPlaying={isCurrent && isWatched}
            onBuy={buy.open}
            onReading={(isOpen) => {
              isReading.current = isOpen;
            }}
          />
        }
        rail={
          <VideoActionRail
            post={post}
            muted={!soundOn}
            onPressMute={toggleSound}
            onPressLike={toggleLike}
            onPressUsersLike={() => openLikers(post)}
            onPressComment={comments.open}
            onPressShare={share.open}
            onPressSave={toggleSave}
            onPressMore={options.open}
            onSponsor={isOwn ? promoteVideo : undefined}
          />
        }
      />

      {options.wasOpened && (
        <VideoOptionsSheet sheet={options} options={videoOptionsFor(post, { isOwn, onHidden })} />
      )}
      {settings.wasOpened && (
        <VideoLongPressSheet
          sheet={settings}
          isOwn={isOwn}
          followed={post.isFollowed}
          canDownload={canDownloadPost(post, userId)}
          onReport={() => reportVideo(post.id)}
          onClear={onClear}
          onSubtitles={isOwn ? () => startSubtitles(post.id) : toggleSubtitles}
          onManageFeed={() => navigate(screens.Settings)}
          onPromote={promoteVideo}
          onDownload={() => void downloadPostMedia(post, userId)}
        />
      )}
      {comments.wasOpened && <CommentsSheet id={post.id} sheet={comments} />}
      {share.wasOpened && (
        <PostShareSheet
          visible={share.visible}
          post={post}
          onClose={share.close}
          onShareExternal={() => void sharePostLink(post.id)}
        />
      )}
      {product && buy.wasOpened && (
        <ProductBuySheet product={product} visible={buy.visible} onClose={buy.close} />
      )}
    </SensitiveGate>
  );
}
