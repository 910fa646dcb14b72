/*
 * Lays a shade, a caption and a rail of buttons over a post's media, and holds the sheet for
 * buying its product. The caption's measured height flows back into the media, so that subtitles
 * stay above the caption however tall it is. Likes and saves go through the actions passed in,
 * while comments and sharing are handed to the parent.
 */
import { useState } from 'react';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { ProductBuySheet } from '@/market/product/ProductBuySheet';
import type { PostActions } from '@/social/post/actions/usePostActions';
import type { Post } from '@/social/post/Post';
import { openLikers } from '@/social/post/postNavigation';
import { isOwnPost, productToBuy } from '@/social/post/postRules';
import { postStrings } from '@/social/post/postStrings';
import { SUBTITLES_GAP } from '@/social/video/overVideo';
import { RailButton } from '@/social/video/RailButton';
import { VideoCaption } from '@/social/video/VideoCaption';
import { Gradient } from '@/ui/Gradient';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';

import { FullScreenMedia } from './FullScreenMedia';

/**
 * Space between the media's lower edge and the caption. It counts in the caption's place and in
 * the subtitles' offset, so the two move together.
 */
const CAPTION_BOTTOM = 14;

interface Props {
  post: Post;
  active: boolean;
  /**
   * Shortens the media and lifts everything laid over it by the same amount.
   */
  bottomInset: number;
  actions: PostActions;
  onComment: () => void;
  onShare: () => void;
}

/** A post's media with its caption and actions laid over it, as in the video feed. */
export function FullScreenPost({ post, active, bottomInset, actions, onComment, onShare }: Props) {
  const common = useStrings();
  const strings = usePack(postStrings);
  const isOwn = isOwnPost(post, useCurrentUser()?.id);
  const buy = useSheet();
  const product = productToBuy(post);
  // Zero until the first layout, so the subtitles start low and move up once the caption is
  // measured. A caption that changes height is measured again.
  const [captionHeight, setCaptionHeight] = useState(0);
  // Counted from the container's bottom, while subtitlesBottom counts from the media's edge and so
  // leaves the inset out. With an inset of 80, the caption sits at 94 and the rail at 144. A
  // caption 60 high then puts the subtitles at 74 plus the gap.
  const bottom = bottomInset + CAPTION_BOTTOM;

  return (
    <>
      <FullScreenMedia
        post={post}
        active={active}
        bottomInset={bottomInset}
        subtitlesBottom={CAPTION_BOTTOM + captionHeight + SUBTITLES_GAP}
        onDoublePress={() => {
          // Toggling would take away a like that is already there, so a double press can only add
          // one. The heart in the rail works both ways.
          if (!post.alreadyLiked) actions.toggleLike();
        }}
      />
      <Gradient colors={['transparent', 'rgba(0,0,0,0.5)']} style={[styles.shade, { bottom: bottomInset }]} />
      <View
        style={[styles.caption, { bottom }]}
        onLayout={({ nativeEvent }) => setCaptionHeight(nativeEvent.layout.height)}
      >
        <VideoCaption post={post} isOwn={isOwn} isPlaying={active} onBuy={buy.open} />
      </View>
      <View style={[styles.rail, { bottom: bottom + 50 }]}>
        <RailButton
          icon={post.alreadyLiked ? 'heart' : 'heart-outline'}
          label={strings.like}
          count={post.numberOfLikes}
          selected={post.alreadyLiked}
          onPress={actions.toggleLike}
          onLongPress={() => openLikers(post)}
        />
        <RailButton
          icon="chatbubble-ellipses-outline"
          label={common.comments}
          count={post.numberOfComments}
          onPress={onComment}
        />
        <RailButton
          icon="arrow-redo-outline"
          label={common.share}
          count={post.numberOfShares}
          onPress={onShare}
        />
        <RailButton
          icon={post.alreadySaved ? 'bookmark' : 'bookmark-outline'}
          label={common.save}
          selected={post.alreadySaved}
          onPress={actions.toggleSave}
        />
      </View>
      {product && <ProductBuySheet product={product} visible={buy.visible} onClose={buy.close} />}
    </>
  );
}

/**
 * The shade takes no touches, so presses reach the media under it. The caption's container lets
 * them through as well, except on its children. Its end of 72 leaves room for the rail, and start
 * and end swap sides in a right-to-left layout.
 */
const styles = StyleSheet.create({
  shade: { position: 'absolute', start: 0, end: 0, height: 220, pointerEvents: 'none' },
  caption: { position: 'absolute', start: 14, end: 72, pointerEvents: 'box-none' },
  rail: { position: 'absolute', end: 10, alignItems: 'center', gap: 16 },
});
