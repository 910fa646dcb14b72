import { noop } from 'es-toolkit';
import { useState } from 'react';

import { isOvertaken } from '@/core/http/readFailure';
import { actionDecreaseComment, actionIncreaseComment } from '@/core/store/slices/postListActions';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { blockedMembers } from '@/core/user/blockedMembers';
import { usePack } from '@/i18n/usePack';
import { sameId } from '@/lib/sameId';
import { useKept } from '@/lib/useChanged';
import { useLoad, withFields } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useRowSubmit } from '@/lib/useRowSubmit';
import { useStore } from '@/lib/useStore';
import { addToComments, recountComments } from '@/social/post/recountComments';
import { toast } from '@/ui/toast';

import type { CommentFile } from './CommentFile';
import {
  deleteComment,
  editComment,
  fetchComments,
  isCommentGone,
  likeArrivals,
  newComments,
  toggleCommentLike,
  withReplies,
} from './commentsApi';
import { commentStrings } from './commentStrings';
import { createCommentDraft } from './createCommentDraft';
import type { PostComment } from './PostComment';

interface Options {
  /** The top-level comment whose replies are open from the start. */
  openThreadId?: string;
  /** After each load, and so after every edit and reaction too. */
  onLoaded?: () => void;
  /** Gets the top-level comment that was answered, if any. */
  onPosted?: (threadId?: string) => void;
  onDeleted?: (replyCount: number) => void;
}

/** Found to be gone when it was answered. A photo that answers it is then posted as a comment. */
const gone = new WeakSet<PostComment>();

/** What is on its way by its file or draft, also from a sheet that has been closed meanwhile. */
const posting = new WeakMap<object, Promise<unknown>>();

/** Without those of members who have been blocked since. */
export const useKeptComments = (comments: PostComment[]) =>
  useKept(blockedMembers, comments, ({ createByUserId }) => createByUserId);

export type CommentThread = ReturnType<typeof useCommentThread>;

/** The comments of one post and what the member can do with them. The list is read again after each change. */
export function useCommentThread(
  postId: string,
  { openThreadId, onLoaded, onPosted, onDeleted }: Options = {},
) {
  const dispatch = useAppDispatch();
  const strings = usePack(commentStrings);
  const userId = useCurrentUser()?.id;
  const [draft] = useState(() => createCommentDraft(postId));
  const [openIds, setOpenIds] = useState(openThreadId ? [openThreadId] : []);

  const comments = useLoad(['comments', postId], async (signal) => {
    void recountComments(postId);
    const list = await fetchComments(postId);
    if (!signal.aborted) onLoaded?.();
    return list;
  });

  const kept = useKeptComments(comments.data ?? []);

  const setOpen = (id: string, isOpen: boolean) =>
    setOpenIds((ids) => (isOpen ? [...ids, id] : ids.filter((other) => other !== id)));

  const { endedAt, endedId } = useStore(likeArrivals.state);
  useOnChange(endedAt, () => endedId?.startsWith(`${postId}/`) && comments.reload());

  // A failed reaction or deletion says nothing: the row stays as it was.
  const like = (comment: PostComment) => void toggleCommentLike(postId, comment).catch(noop);

  const removal = useRowSubmit('comment', async ({ id, createByUserId, replyCount }: PostComment) => {
    if (!sameId(createByUserId, userId)) return toast.show(strings.cannotDelete);
    await deleteComment(postId, id);
    draft.forget(id);
    dispatch(actionDecreaseComment(postId, replyCount));
    addToComments(postId, -1 - replyCount);
    onDeleted?.(replyCount);
    await comments.reload();
  });

  /**
   * Posts the draft as a comment or a reply. A failure rejects and leaves the draft. A file takes time to
   * upload, so its caller hands over the draft as it was when the member sent it.
   */
  async function post(file?: CommentFile, sent = draft.state.get()) {
    const { text } = sent;
    const replyingTo = sent.replyingTo && !gone.has(sent.replyingTo) ? sent.replyingTo : undefined;
    const replyToCommentId = replyingTo?.replyToCommentId ?? replyingTo?.id;
    const key = file ?? sent;
    const earlier = posting.get(key);
    if (earlier) {
      await earlier;
      return comments.reload();
    }
    const comment = {
      postId,
      content: text,
      files: file && [file],
      replyToCommentId,
      replyUserId: replyingTo?.createByUserId,
    };
    const request = newComments.begin()(comment, comments.data && withReplies(comments.data));
    posting.set(key, request);
    request
      .catch(async (error: unknown) => {
        // Without an answer it may be there, which the list then shows.
        void comments.reload();
        if (!isOvertaken(error)) return;
        // Who answers a comment that has gone, or writes under a post that has, could try for ever.
        const isGone = await isCommentGone(postId, replyingTo?.id);
        if (!replyingTo || !isGone) return;
        gone.add(replyingTo);
        draft.forget(replyingTo.id);
      })
      .catch((error: unknown) => isOvertaken(error) && toast.show(strings.postDeleted));
    await draft.whileSent(request).finally(() => posting.delete(key));
    draft.settle(sent);
    if (replyToCommentId) setOpen(replyToCommentId, true);
    dispatch(actionIncreaseComment(postId));
    addToComments(postId, 1);
    void comments.reload();
    onPosted?.(replyToCommentId);
  }

  async function saveEdit({ id, files }: PostComment) {
    const sent = draft.state.get();
    await editComment(postId, id, { content: sent.text, files });
    await comments.reload();
    draft.settle(sent);
  }

  return {
    postId,
    comments: comments.data ? withFields(comments, { data: kept }) : comments,
    draft,
    openIds,
    setOpen,
    post,
    saveEdit,
    like,
    remove: removal.submit,
    isRemoving: removal.isBusy,
  };
}
