import { useRef, type RefObject } from 'react';

import type { CommentListRef } from './rows/CommentList';

/** Lets the list make room for a new comment, which it may add above what is in view. */
const DELAY_MS = 400;

interface Posted {
  /** The top-level comment that was answered, if any. */
  threadId?: string;
}

/** Brings a new comment into view, or the end of a thread, where its newest answer is. */
function show({ threadId }: Posted, list: CommentListRef | null) {
  const index = threadId ? (list?.props.data?.findIndex(({ id }) => id === threadId) ?? -1) : 0;
  const row = list?.getLayout(index);
  if (!list || !row) return;
  const end = row.y + row.height + list.getFirstItemOffset() - list.getAbsoluteLastScrollOffset();
  const start = threadId ? end : end - row.height;
  const isInView = start >= 0 && end <= list.getWindowSize().height;
  // By its offset, a row that is measured on the way could stop it halfway.
  if (!isInView)
    void list.scrollToIndex({ index, animated: true, viewPosition: threadId || start > 0 ? 1 : 0 });
}

/** Shows members what they have posted, wherever in the list they are, once the list has it. */
export function useShowOwn(list: RefObject<CommentListRef | null>) {
  const posted = useRef<Posted>(undefined);

  return {
    notePosted(threadId?: string) {
      posted.current = { threadId };
    },
    onLoaded() {
      const own = posted.current;
      if (own) setTimeout(() => show(own, list.current), DELAY_MS);
      posted.current = undefined;
    },
  };
}
