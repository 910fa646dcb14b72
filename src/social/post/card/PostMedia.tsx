import type { ReactNode } from 'react';

import type { PostActions } from '@/social/post/actions/usePostActions';
import { MediaComponent } from '@/social/post/media/MediaComponent';
import type { Post } from '@/social/post/Post';
import { openVideoFeed } from '@/social/post/postNavigation';
import { useRepost } from '@/social/post/repost/useRepost';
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
  const repost = useRepost(post);
  if (post.files.length === 0) return null;

  return (
    <View>
      <MediaComponent
        {...carousel}
        media={post.files}
        postId={post.id}
        liked={post.alreadyLiked}
        likes={post.numberOfLikes}
        comments={post.numberOfComments}
        saved={post.alreadySaved}
        reposted={repost.reposted}
        reposts={repost.count}
        onPressMedia={() => openVideoFeed(post)}
        onPressLike={actions.toggleLike}
        onSave={actions.toggleSave}
        onRepost={() => repost.toggle()}
      />
      {children}
    </View>
  );
}
