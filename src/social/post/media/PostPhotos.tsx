import { usePostActions } from '@/social/post/actions/usePostActions';
import type { Post } from '@/social/post/Post';
import { useShownPost } from '@/social/post/postChanges';
import { isPhotoFile } from '@/social/post/PostFile';
import { useRepost } from '@/social/post/repost/useRepost';

import { FullImageViewer } from './FullImageViewer';

interface Props {
  post: Post;
  /** The photo to open at. */
  index: number;
  onComment?: () => void;
  onShare?: () => void;
  onClose: () => void;
}

/** The photos of a card's post, held by the screen: the list may hand the card to another post. */
export function PostPhotos({ post: given, ...viewer }: Props) {
  const post = useShownPost(given);
  const actions = usePostActions(post);
  const repost = useRepost(post);

  return (
    <FullImageViewer
      {...viewer}
      photos={post.files.filter(isPhotoFile)}
      liked={post.alreadyLiked}
      likes={post.numberOfLikes}
      comments={post.numberOfComments}
      saved={post.alreadySaved}
      reposted={repost.reposted}
      reposts={repost.count}
      onLike={actions.toggleLike}
      onSave={actions.toggleSave}
      onRepost={() => repost.toggle()}
    />
  );
}
