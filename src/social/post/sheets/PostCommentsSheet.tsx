import { useStrings } from '@/i18n/useStrings';
import { CommentPageComponent } from '@/social/comments/CommentPageComponent';
import { fetchPost } from '@/social/post/fetchPost';
import { Sheet } from '@/ui/overlays/Sheet';
import type { useSheet } from '@/ui/overlays/useSheet';

interface Props {
  postId: string;
  sheet: ReturnType<typeof useSheet>;
  onCount: (postId: string, count: number) => void;
}

export function PostCommentsSheet({ postId, sheet, onCount }: Props) {
  const strings = useStrings();

  // The list does not say what changed, and a deleted comment takes its replies along, so the server is asked.
  function recount() {
    fetchPost(postId).then(
      (post) => post && onCount(postId, post.numberOfComments),
      () => {
        // The old count stays until the next change.
      },
    );
  }

  return (
    <Sheet {...sheet.props} title={strings.comments} scroll={false}>
      <CommentPageComponent id={postId} close={sheet.close} onSaved={recount} onDeleteComment={recount} />
    </Sheet>
  );
}
