import { useEffect, useRef } from 'react';

import { useStrings } from '@/i18n/useStrings';
import type { Id } from '@/lib/sameId';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { CommentComposerBar } from './composer/CommentComposerBar';
import { CommentList, type CommentListRef } from './rows/CommentList';
import { NoComments } from './rows/NoComments';
import { useCommentThread } from './useCommentThread';

/** Lets the sheet finish rising. */
const TARGET_SCROLL_DELAY_MS = 450;
const TARGET_VIEW_POSITION = 0.15;
/** Lets the list make room for a new comment, which it may add above what is in view. */
const OWN_SCROLL_DELAY_MS = 400;

export interface CommentPageProps {
  /** The post. */
  id: string;
  /** Closes the sheet around it before anything else opens, unless the member wants to stay. */
  closeThen: (open: () => void) => void;
  /** Gets the post's id after a new comment or reply, and nothing after any other change or load. */
  onSaved?: (postId?: string) => void;
  onDeleteComment?: (postId: string, replyCount: number) => void;
  /** The comment or reply to highlight. */
  targetCommentId?: Id;
  /** When the target is a reply, the top-level comment that holds it. */
  targetReplyToCommentId?: Id;
}

/** Brings the end of a thread into view, where its newest answer is. */
function showEndOf(threadId: string, list: CommentListRef) {
  const index = list.props.data?.findIndex(({ id }) => id === threadId) ?? -1;
  const row = list.getLayout(index);
  if (!row) return;
  const end = row.y + row.height - list.getAbsoluteLastScrollOffset();
  const isInView = end > 0 && end <= list.getWindowSize().height;
  if (!isInView) void list.scrollToIndex({ index, animated: true, viewPosition: 1 });
}

const asText = (id: Id | undefined) => (id ? String(id) : undefined);

/** The comments of a post and their composer, to be drawn in a sheet. */
export function CommentPageComponent(props: CommentPageProps) {
  return <CommentPage key={props.id} {...props} />;
}

function CommentPage({
  id,
  closeThen,
  onSaved,
  onDeleteComment,
  targetCommentId,
  targetReplyToCommentId,
}: CommentPageProps) {
  const strings = useStrings();
  const list = useRef<CommentListRef>(null);
  const hasReachedTarget = useRef(false);
  /** What the member has posted, until the list has it. */
  const posted = useRef<{ threadId?: string }>(undefined);

  function showOwn({ threadId }: { threadId?: string }) {
    if (!list.current) return;
    if (threadId) showEndOf(threadId, list.current);
    // By its offset, a row that is measured on the way could stop it halfway.
    else void list.current.scrollToIndex({ index: 0, animated: true });
  }

  const thread = useCommentThread(id, {
    openThreadId: asText(targetReplyToCommentId),
    onLoaded: () => {
      if (posted.current) setTimeout(showOwn, OWN_SCROLL_DELAY_MS, posted.current);
      posted.current = undefined;
      onSaved?.();
    },
    onPosted: (threadId) => {
      posted.current = { threadId };
      onSaved?.(id);
    },
    onDeleted: (replyCount) => onDeleteComment?.(id, replyCount),
  });

  const targetId = asText(targetReplyToCommentId) ?? asText(targetCommentId);
  const index = thread.comments.data?.findIndex((comment) => comment.id === targetId) ?? -1;
  useEffect(() => {
    if (index < 0 || hasReachedTarget.current) return undefined;
    const timer = setTimeout(() => {
      hasReachedTarget.current = true;
      // The list measures its own way to a row that it has not drawn yet.
      void list.current?.scrollToIndex({ index, animated: true, viewPosition: TARGET_VIEW_POSITION });
    }, TARGET_SCROLL_DELAY_MS);
    return () => clearTimeout(timer);
  }, [index]);

  return (
    <View style={styles.fill}>
      <Typography role="heading" variant="heading" center style={styles.title}>
        {strings.comments}
      </Typography>
      <View style={styles.fill}>
        {thread.comments.data?.length ? (
          <CommentList
            ref={list}
            thread={thread}
            highlightId={asText(targetCommentId)}
            closeThen={closeThen}
            hideDivider
          />
        ) : (
          <NoComments comments={thread.comments} />
        )}
      </View>
      <CommentComposerBar thread={thread} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  title: { paddingBottom: 8, textTransform: 'uppercase' },
});
