import { useEffect, useRef } from 'react';

import { useStrings } from '@/i18n/useStrings';
import type { Id } from '@/lib/sameId';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { CommentComposerBar } from './composer/CommentComposerBar';
import { CommentList, type CommentListRef } from './rows/CommentList';
import { NoComments } from './rows/NoComments';
import { useCommentThread } from './useCommentThread';
import { useShowOwn } from './useShowOwn';

/** Lets the sheet finish rising. */
const TARGET_SCROLL_DELAY_MS = 450;
const TARGET_VIEW_POSITION = 0.15;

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
  const own = useShowOwn(list);
  const thread = useCommentThread(id, {
    openThreadId: asText(targetReplyToCommentId),
    onLoaded: () => {
      own.onLoaded();
      onSaved?.();
    },
    onPosted: (threadId) => {
      own.notePosted(threadId);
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
