/*
 * Picks what to show from the state of the load: loading comes first, then a failure with a way to
 * try again, then the invitation to write the first comment.
 */
import { usePack } from '@/i18n/usePack';
import { commentStrings } from '@/social/comments/commentStrings';
import type { CommentThread } from '@/social/comments/useCommentThread';
import { StyleSheet } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';

/** Stands in for the rows while they load, when they did not, and when there are none. */
export function NoComments({ comments }: Pick<CommentThread, 'comments'>) {
  const strings = usePack(commentStrings);
  // This is checked before the error, so a load under way wins over an error that is still set.
  if (comments.status === 'loading') return <LoadingState style={styles.state} />;
  if (comments.error)
    return (
      <ErrorState
        error={comments.error}
        title={strings.loadFailed}
        onRetry={comments.reload}
        style={styles.state}
      />
    );
  // The data is not looked at here, so the caller must use this only when it has no rows.
  return (
    <EmptyState
      icon="message-circle"
      title={strings.no_comments_yet}
      subtitle={strings.start_the_conversation}
      style={styles.state}
    />
  );
}

const styles = StyleSheet.create({
  state: { flexGrow: 1, flexShrink: 1, justifyContent: 'center', overflow: 'hidden' },
});
