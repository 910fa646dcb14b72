import { CommentsSheet } from '@/social/comments/CommentsSheet';
import { fetchPost } from '@/social/post/fetchPost';
import type { useSheet } from '@/ui/overlays/useSheet';

interface Props {
  postId: string;
  sheet: ReturnType<typeof useSheet>;
  onCount: (postId: string, count: number) => void;
}

export function PostCommentsSheet({ postId, sheet, onCount }: Props) {
  // The list does not say what changed, and a deleted comment takes its replies along, so the server is asked.
  function recount() {
    fetchPost(postId).then(
      (post) => post && onCount(postId, post.numberOfComments),
      () => {
        // The old count stays until the next change.
      },
    );
  }

  return <CommentsSheet id={postId} sheet={sheet} onSaved={recount} onDeleteComment={recount} />;
}
