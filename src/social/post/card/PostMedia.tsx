/*
 * Draws the carousel of a post's files with the caller's overlays on top, and opens the photo
 * viewer in a sheet. Likes go to the `actions` passed in, and a pressed file opens in the video
 * feed with this post alone.
 */
import type { ReactNode } from 'react';

import type { PostActions } from '@/social/post/actions/usePostActions';
import { MediaComponent } from '@/social/post/media/MediaComponent';
import { PostPhotos } from '@/social/post/media/PostPhotos';
import type { Post } from '@/social/post/Post';
import { openInVideoFeed } from '@/social/post/postNavigation';
import { useOpenSheet } from '@/ui/overlays/SheetHost';
import { View } from '@/ui/primitives';

interface Props {
  post: Post;
  actions: PostActions;
  shouldPlay?: boolean;
  edgeToEdge: boolean;
  disablePinchable?: boolean;
  onImagePress?: () => void;
  onComment?: () => void;
  onShare?: () => void;
  /** Drawn over the media. */
  children: ReactNode;
}

/** A post's carousel, with its viewer wired to the card's actions. */
export function PostMedia({ post, actions, children, ...carousel }: Props) {
  const openSheet = useOpenSheet();
  // This has to follow `useOpenSheet`, as hooks must run in the same order at each render. The
  // overlays in `children` vanish with the media.
  if (post.files.length === 0) return null;
  // Comment and share serve the photo viewer only; the other props go on to the carousel.
  const { onComment, onShare, ...shown } = carousel;

  const viewPhoto = (index: number) =>
    openSheet(({ props }) => (
      <PostPhotos
        post={post}
        index={index}
        onComment={onComment}
        onShare={onShare}
        onClose={props.onHidden}
      />
    ));

  return (
    <View>
      <MediaComponent
        {...shown}
        media={post.files}
        postId={post.id}
        onPressMedia={(file) => openInVideoFeed([post], file)}
        onPressLike={actions.toggleLike}
        onViewPhoto={viewPhoto}
      />
      {children}
    </View>
  );
}
