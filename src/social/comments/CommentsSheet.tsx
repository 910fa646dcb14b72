import { useStrings } from '@/i18n/useStrings';
import { lazyComponent } from '@/lib/lazyComponent';
import { Sheet } from '@/ui/overlays/Sheet';
import type { useSheet } from '@/ui/overlays/useSheet';

import type { CommentPageProps } from './CommentPageComponent';

const CommentPageComponent = lazyComponent(
  async () => (await import('./CommentPageComponent')).CommentPageComponent,
);

interface Props extends Omit<CommentPageProps, 'close'> {
  sheet: ReturnType<typeof useSheet>;
  /** For an opener that keeps its own count: by how many comments the post has grown or shrunk. */
  onCountChange?: (change: number) => void;
}

export function CommentsSheet({ sheet, onSaved, onDeleteComment, onCountChange, ...page }: Props) {
  const strings = useStrings();

  return (
    <Sheet {...sheet.props} label={strings.comments} scroll={false} height="80%">
      <CommentPageComponent
        {...page}
        close={sheet.close}
        onSaved={(postId) => {
          onSaved?.(postId);
          if (postId) onCountChange?.(1);
        }}
        onDeleteComment={(postId, replyCount) => {
          onDeleteComment?.(postId, replyCount);
          onCountChange?.(-1 - replyCount);
        }}
      />
    </Sheet>
  );
}
