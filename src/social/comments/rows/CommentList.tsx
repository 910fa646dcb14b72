/*
 * Draws a comment thread as a list, with an optional header above the rows. Data and actions both
 * come from the thread: its draft, like and delete functions become one set of handlers for the
 * rows, and its openIds decide which rows are expanded.
 */
import type { ReactElement, Ref } from 'react';

import { FlashList, type FlashListRef } from '@/platform/FlashList';
import type { PostComment } from '@/social/comments/PostComment';
import type { CommentThread } from '@/social/comments/useCommentThread';

import { CommentItem } from './CommentItem';
import { NoComments } from './NoComments';
import type { CommentHandlers } from './useCommentMenu';

export type CommentListRef = FlashListRef<PostComment>;

interface Props {
  thread: CommentThread;
  /** The post, on a page that shows it over its comments. */
  header?: ReactElement | null;
  highlightId?: string;
  /**
   * Hides the divider of every row. Without it, only the last row goes without one.
   */
  hideDivider?: boolean;
  closeThen?: (open: () => void) => void;
  onReply?: (comment: PostComment) => void;
  ref?: Ref<CommentListRef>;
}

export function CommentList({ thread, header, highlightId, hideDivider, closeThen, onReply, ref }: Props) {
  // Until the first load brings data, the list counts as empty, and a page with a header shows
  // NoComments under it.
  const comments = thread.comments.data ?? [];
  const handlers: CommentHandlers = {
    onPressReplyComment: (comment) => {
      // The draft takes its target first, so onReply already finds the reply started.
      thread.draft.startReply(comment);
      onReply?.(comment);
    },
    onPressEdit: thread.draft.startEdit,
    onPressDeleteComment: thread.remove,
    isDeleting: thread.isRemoving,
    onPressLikeComment: thread.like,
    closeThen,
  };

  // A header of null still counts as a header and turns position keeping off; only undefined
  // leaves it on. The empty state needs an actual element.
  return (
    <FlashList
      ref={ref}
      data={comments}
      keyExtractor={({ id }) => id}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      // Holding the first row in place would push a post that loads later, or a new comment, out of sight.
      maintainVisibleContentPosition={{ disabled: header !== undefined }}
      ListHeaderComponent={header}
      ListEmptyComponent={header ? <NoComments comments={thread.comments} /> : null}
      renderItem={({ item, index }) => (
        <CommentItem
          item={item}
          handlers={handlers}
          highlightId={highlightId}
          shouldExpand={thread.openIds.includes(item.id)}
          onExpand={thread.setOpen}
          hideDivider={hideDivider || index === comments.length - 1}
        />
      )}
    />
  );
}
