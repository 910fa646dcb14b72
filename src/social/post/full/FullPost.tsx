/*
 * Draws a post as a card with its author, text, paywall, media and action bar. The post given is
 * first passed through useShownPost, and the whole card reads that result. Sharing and photo zoom
 * are handled here, each with its own state, while the menu and the comments are left to the
 * parent. Media may play only while the screen has focus.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import type { ViewInstance } from 'react-native';

import { sharePostLink } from '@/social/post/actions/sharePostLink';
import { usePostActions } from '@/social/post/actions/usePostActions';
import { cardStyles } from '@/social/post/card/cardStyles';
import { PostActionBar } from '@/social/post/card/PostActionBar';
import { Paywall } from '@/social/post/card/PostNotices';
import { MediaComponent } from '@/social/post/media/MediaComponent';
import { UserProfile } from '@/social/post/older/UserProfile';
import type { Post } from '@/social/post/Post';
import { useShownPost } from '@/social/post/postChanges';
import type { PostFile } from '@/social/post/PostFile';
import { PostShareSheet } from '@/social/post/share/PostShareSheet';
import { PostContent } from '@/social/post/text/PostContent';
import { useSheet } from '@/ui/overlays/useSheet';
import { View } from '@/ui/primitives';

import { PhotoZoom, type ZoomedPhoto } from './PhotoZoom';

const AVATAR_SIZE = 54;

interface Props {
  post: Post;
  onPressMore: () => void;
  onPressComment: () => void;
}

export function FullPost({ post: given, onPressMore, onPressComment }: Props) {
  const isFocused = useIsFocused();
  const share = useSheet();
  // Set while a photo is zoomed. PhotoZoom clears it through onClosed once its closing animation
  // has ended; clearing it sooner would unmount the photo halfway back.
  const [zoomed, setZoomed] = useState<ZoomedPhoto>();
  // Use this post below and not the given one, so that the text, the counts and the actions all
  // start from the same state.
  const post = useShownPost(given);
  const actions = usePostActions(post);

  // The view is measured at the moment of the press, because scrolling moves it. The numbers are
  // window coordinates, which PhotoZoom needs as its starting place, and they arrive in a
  // callback, so the zoom opens only after that. Without a view nothing opens.
  const zoom = ({ url }: PostFile, view: ViewInstance | null) =>
    view?.measureInWindow((x, y, width, height) => setZoomed({ url, frame: { x, y, width, height } }));

  // Empty content draws no text block at all. The text's shouldShow is true only for a post
  // without files.
  return (
    <View testID={`post-${post.id}`} style={cardStyles.card}>
      <UserProfile post={post} showBackIcon avatarSize={AVATAR_SIZE} onPressMore={onPressMore} />
      {post.content ? (
        <PostContent
          postId={post.id}
          content={post.content}
          dataPreview={post.linkPreview}
          shouldShow={post.files.length === 0}
          style={cardStyles.block}
        />
      ) : null}
      <Paywall post={post} />
      <MediaComponent
        media={post.files}
        postId={post.id}
        shouldPlay={isFocused}
        controls
        liked={post.alreadyLiked}
        likes={post.numberOfLikes}
        onPressLike={actions.toggleLike}
        onViewFullImage={zoom}
      />
      <PostActionBar
        post={post}
        actions={actions}
        onPressComment={onPressComment}
        onPressShare={share.open}
      />
      <PostShareSheet
        visible={share.visible}
        post={post}
        onClose={share.close}
        onShareExternal={() => void sharePostLink(post.id)}
      />
      {zoomed && <PhotoZoom {...zoomed} onClosed={() => setZoomed(undefined)} />}
    </View>
  );
}
